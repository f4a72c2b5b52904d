const handlers: (() => boolean)[] = [];
/** Open windows lie over every screen, also over one that came later: they are asked first. */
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

/** Takes every press, and the Escape key, for as long as a window is open. */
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
 * Safari passes over a history entry that was pushed more than 10 s after the last press. So each press
 * raises guards for all the Backs that may follow before the next one.
 */
const GUARDS = 8;

/** Which of the guards stands at the present entry; 0 is the page without one. */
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
 * Makes the browser's Back drive the same handlers. Extra history entries stand guard: Back takes one
 * away, and the app deals with the press. `goBack` tells whether there was a screen to return to; where
 * there was none, the browser leaves the page as usual.
 */
export function startBackButton(goBack: () => boolean) {
  raiseGuards(1);
  window.addEventListener('click', () => raiseGuards(GUARDS), true);
  window.addEventListener('popstate', ({ state }) => {
    const last = guard;
    guard = guardOf(state);
    // The browser's Forward has led here.
    if (guard >= last) return;
    const isHandled =
      askWindows() || [...handlers].reverse().some((handler) => handler()) || goBack();
    // Firefox stops only at entries on which something was pressed, and the first guard may be the last such.
    if (isHandled) raiseGuards(2);
    // Off the other guards first, for there may be no page before this one.
    else history.go(-guard || -1);
  });
}
