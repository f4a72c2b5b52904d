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

const GUARD = 'lumora-back';

function raiseGuard() {
  if (history.state !== GUARD) history.pushState(GUARD, '');
}

/**
 * Makes the browser's Back drive the same handlers. One extra history entry stands guard: Back
 * takes it away, the app deals with the press and puts the guard up again. `goBack` tells whether
 * there was a screen to return to; where there was none, the browser leaves the page as usual.
 */
export function startBackButton(goBack: () => boolean) {
  raiseGuard();
  // The guard is down when Back found no page before this one, or when the browser has brought this
  // page back: whoever presses something in it stays.
  window.addEventListener('click', raiseGuard, true);
  window.addEventListener('popstate', ({ state }) => {
    // The browser's Forward has led here.
    if (state === GUARD) return;
    const isHandled =
      askWindows() || [...handlers].reverse().some((handler) => handler()) || goBack();
    if (isHandled) raiseGuard();
    else history.back();
  });
}
