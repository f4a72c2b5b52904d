/** Runs each time the browser has a line again. */
export function onReconnected(listener: () => void) {
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
}
