import type { Page } from '@playwright/test';

import { expect, test } from './test';

test('Back still works after it had nothing to return to', async ({ page, context }) => {
  await page.goto('/');
  // In a new tab, there is no page before the app.
  const opened = context.waitForEvent('page');
  await page.evaluate(() => void window.open('/', '_blank', 'noopener'));
  const tab = await opened;
  const start = tab.getByText('Tôi đã có tài khoản');
  await expect(start).toBeVisible();
  await tab.evaluate(() => history.back());

  await start.click();
  await expect(tab.getByPlaceholder('Nhập mật khẩu')).toBeVisible();
  await tab.evaluate(() => history.back());
  await expect(tab.getByPlaceholder('Nhập mật khẩu')).toBeHidden();
  await expect(start).toBeVisible();
});

declare global {
  interface Window {
    /** Returns how many history entries the browser's Back button would go back. */
    stepsBack: (isFirefox: boolean) => number;
    forgetPress: () => void;
  }
}

/**
 * Runs in the page, before the app. Imitates how browsers skip history entries that a page has added without
 * a press: Firefox skips entries on which nothing was pressed, Safari those that were added long after a
 * press.
 */
function watchEntries() {
  const pressedOn = new Set<string>();
  const pushedAlone = new Set<string>();
  const present = () => navigation.currentEntry!;
  let isPressed = false;
  window.forgetPress = () => {
    isPressed = false;
  };
  window.addEventListener(
    'pointerdown',
    () => {
      isPressed = true;
      pressedOn.add(present().key);
    },
    true,
  );
  const { pushState } = history;
  history.pushState = function (...entry) {
    pushState.apply(this, entry);
    if (!isPressed) pushedAlone.add(present().key);
  };
  window.stepsBack = (isFirefox) => {
    const keys = navigation.entries().map(({ key }) => key);
    const { index } = present();
    let next = index - 1;
    if (isFirefox) while (next > 0 && !pressedOn.has(keys[next]!)) next -= 1;
    else if (pushedAlone.has(keys[index]!)) {
      while (pushedAlone.has(keys[next]!)) next -= 1;
      // Safari treats the entries that were added without a press and the one before them as a single page,
      // so Back skips that one, too.
      next -= 1;
    }
    return index - next;
  };
}

for (const browser of ['Safari', 'Firefox']) {
  test(`in ${browser}, Back leads through the screens and out of the app, even long after a press`, async ({
    page,
  }) => {
    const back = (tab: Page) =>
      tab.evaluate((isFirefox) => {
        window.forgetPress();
        history.go(-window.stepsBack(isFirefox));
      }, browser === 'Firefox');
    await page.addInitScript(watchEntries);
    await page.goto('/favicon.ico');
    await page.goto('/');
    const start = page.getByText('Tôi đã có tài khoản');
    const password = page.getByPlaceholder('Nhập mật khẩu');
    const search = page.getByText('Tìm tài khoản');

    for (const _ of ['once', 'again']) {
      await start.click();
      await page.getByText('Quên mật khẩu?').click();
      await expect(search).toBeVisible();
      await back(page);
      await expect(search).toBeHidden();
      await expect(password).toBeVisible();
      await back(page);
      await expect(password).toBeHidden();
      await expect(start).toBeVisible();
    }
    await back(page);
    await expect(page).toHaveURL(/favicon/);
  });
}

test('Forward does nothing, and Back still works afterwards', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await page.getByText('Quên mật khẩu?').click();
  const password = page.getByPlaceholder('Nhập mật khẩu');
  await page.goBack();
  await expect(password).toBeVisible();
  await page.goForward();
  await expect(password).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Tôi đã có tài khoản')).toBeVisible();
});
