const handlers: (() => boolean)[] = [];
/** The Back handlers of open windows. They get the press before those of any screen. */
const windowHandlers: (() => void)[] = [];

export function onBackPress(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}

function askWindows() {
  windowHandlers.at(-1)?.();
  return windowHandlers.length > 0;
}

/** Lets a window take every press of Back and of the Escape key while it is open. */
export function onWindowBack(handler: () => void): () => void {
  const onKey = ({ key, isComposing }: KeyboardEvent) => {
    if (key === 'Escape' && !isComposing) handler();
  };
  windowHandlers.push(handler);
  window.addEventListener('keydown', onKey);
  return () => {
    windowHandlers.splice(windowHandlers.lastIndexOf(handler), 1);
    window.removeEventListener('keydown', onKey);
  };
}

/**
 * How many guards (see `startBackButton`) there are after a click. Safari skips a history entry that was
 * added more than 10 s after the last click, so each click adds enough of them for all the Back presses that
 * may follow.
 */
const GUARDS = 8;

/** The number of the guard at a history entry. 0 is the page itself, without a guard. */
const guardOf = (state: unknown) => (typeof state === 'number' ? state : 0);

let guard = 0;

function raiseGuards(count: number) {
  guard = guardOf(history.state);
  while (guard < count) {
    guard += 1;
    history.pushState(guard, '');
  }
}

/**
 * Lets the browser's Back button call the same handlers as a phone's. Extra history entries, the "guards",
 * catch it: Back only removes a guard, and the app handles the press. `goBack` returns whether there was a
 * screen to go back to. If not, the browser leaves the page as usual.
 */
export function startBackButton(goBack: () => boolean) {
  raiseGuards(1);
  window.addEventListener('click', () => raiseGuards(GUARDS), true);
  window.addEventListener('popstate', ({ state }) => {
    const last = guard;
    guard = guardOf(state);
    // The learner has used the browser's Forward button.
    if (guard >= last) return;
    const isHandled =
      askWindows() || [...handlers].reverse().some((handler) => handler()) || goBack();
    // Firefox skips history entries on which the learner has pressed nothing, so Back may land on the first
    // guard at once. Without a second guard above it, the next press of Back would leave the page.
    if (isHandled) raiseGuards(2);
    // Goes back past all guards first, and only then leaves the page. A single jump would do nothing if no
    // page came before this one.
    else history.go(-guard || -1);
  });
}
