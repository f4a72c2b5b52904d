import type { Page } from '@playwright/test';

import { expect, test } from './test';

const row = (page: Page, id: number) => page.getByText(`Bài ${id}`, { exact: true });
const choose = (page: Page, name: string) => page.getByRole('button', { name }).click();
const expectLoaded = (page: Page, pages: string) =>
  expect(page.getByText('Trang đã tải')).toHaveText(`Trang đã tải: ${pages}`);

async function placeOf(page: Page, id: number) {
  const { x, y } = (await row(page, id).boundingBox())!;
  return { x: x + 20, y: y + 10 };
}

async function pullByMouse(page: Page, way: number) {
  const { x, y } = await placeOf(page, 1);
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + way, { steps: 5 });
  await page.mouse.up();
}

async function swipe(page: Page, { x, y }: { x: number; y: number }, way: number) {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', part: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: y + way * part }] });
  await touch('touchStart', 0);
  for (let step = 1; step <= 10; step++) await touch('touchMove', step / 10);
  // Pauses before the finger lifts, so that the list doesn't keep scrolling.
  await page.waitForTimeout(200);
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test.beforeEach(async ({ page }) => {
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=PagedList');
  await expectLoaded(page, '1');
});

test('pages load as the learner scrolls, and a failed one loads again at a press', async ({
  page,
}) => {
  await choose(page, 'Mất mạng');
  await row(page, 1).hover();
  await page.mouse.wheel(0, 2000);
  await row(page, 20).scrollIntoViewIfNeeded();
  const retry = page.getByRole('button', { name: 'Thử lại' });
  await expect(retry).toBeVisible();
  await choose(page, 'Mất mạng');
  await retry.click();
  await expect(row(page, 21)).toBeVisible();
  await expectLoaded(page, '1, 2');

  await choose(page, 'Lưới');
  await expect(row(page, 1)).toBeInViewport();
});

test('pages that are too short to fill the screen load one after another, also when the list is reloaded', async ({
  page,
}) => {
  await choose(page, 'Ngắn');
  await expectLoaded(page, '1, 1, 2, 3');

  // This pull is too short to reload the list, and is no press on the row either.
  await pullByMouse(page, 15);
  await expect(page.getByLabel('Đang tải lại')).toHaveCount(0);
  await expect(row(page, 1)).toBeVisible();

  await pullByMouse(page, 200);
  await expectLoaded(page, '1, 1, 2, 3, 1, 2, 3');
  await expect(page.getByLabel('Đang tải lại')).toHaveCount(0);
});

test('a swipe down reloads the list only if the list is at its top when the swipe begins', async ({
  page,
}) => {
  const place = await placeOf(page, 4);
  await swipe(page, place, -150);
  await expect(row(page, 1)).not.toBeInViewport();
  await swipe(page, place, 200);
  await expect(row(page, 1)).toBeInViewport();
  await expect(page.getByLabel('Đang tải lại')).toHaveCount(0);
  await expectLoaded(page, '1');

  await swipe(page, place, 200);
  await expectLoaded(page, '1, 1');
});
