import { reloadScripts } from '../start-up/updates';

/**
 * An error in a handler leaves the page alive; only one that was thrown while drawing takes the
 * whole app off it. The page then tells the learner itself: nothing of the app is left to do it.
 */
export function handleFatalErrors(report: (error: Error) => void) {
  window.addEventListener('error', ({ error }) => {
    setTimeout(() => {
      const root = document.getElementById('root');
      if (!(error instanceof Error) || !root || root.childElementCount > 0) return;
      report(error);
      window.alert(`Đã có lỗi xảy ra!\n\nError: Fatal: ${error.name} ${error.message}`);
      void reloadScripts();
    });
  });
}
