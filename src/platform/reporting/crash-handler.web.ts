import { reloadScripts } from '../start-up/updates';

/**
 * Calls `report` for an error that has removed the whole app from the page, then tells the learner and
 * reloads the page. Only errors while rendering do that: after an error in an event handler, the app still
 * works. The message is shown in the browser's own dialog, because nothing of the app is left to show one.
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
