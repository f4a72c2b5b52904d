const handlers: (() => boolean)[] = [];

export function onBackPress(handler: () => boolean): () => void {
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}

const GUARD = 'lumora-back';

/**
 * Makes the browser's Back drive the same handlers. One extra history entry stands guard: Back
 * takes it away, the app deals with the press and puts the guard up again. `goBack` tells whether
 * there was a screen to return to; where there was none, the browser leaves the page as usual.
 */
export function startBackButton(goBack: () => boolean) {
  if (history.state !== GUARD) history.pushState(GUARD, '');
  window.addEventListener('popstate', () => {
    const isHandled = [...handlers].reverse().some((handler) => handler()) || goBack();
    if (isHandled) history.pushState(GUARD, '');
    else history.back();
  });
}
