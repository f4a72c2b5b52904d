import type { Page } from '@playwright/test';

/** Collects the texts of all toasts. On a busy machine, a toast may have gone before a test looks. */
export async function watchToasts(page: Page) {
  const toasts: string[] = [];
  await page.exposeFunction('noteToast', (text: string) => toasts.push(text));
  await page.addInitScript(`{
    const shown = new WeakMap();
    new MutationObserver(() => {
      for (const toast of document.querySelectorAll('[role=alert]')) {
        if (toast.textContent && shown.get(toast) !== toast.textContent) noteToast(toast.textContent);
        shown.set(toast, toast.textContent);
      }
    }).observe(document, { subtree: true, childList: true, characterData: true });
  }`);
  return toasts;
}
