/**
 * Tells whether any part of an element of the page is in view: now, and whenever that changes. So what moves
 * can pause while nobody sees it. Otherwise it would drain the battery, and slow down what the learner sees.
 * Returns a function that stops watching.
 */
export function watchInView(element: Element, tell: (isInView: boolean) => void) {
  const watcher = new IntersectionObserver((changes) => tell(changes.at(-1)!.isIntersecting));
  watcher.observe(element);
  return () => watcher.disconnect();
}
