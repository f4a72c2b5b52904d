/** Calls `listener` each time the browser is online again. Returns a function that stops this. */
export function onReconnected(listener: () => void) {
  window.addEventListener('online', listener);
  return () => window.removeEventListener('online', listener);
}
