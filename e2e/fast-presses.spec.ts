/*
 * Presses controls twice, or while they are disappearing, and checks that the extra press does
 * nothing. Locator clicks wait for a control to be ready, which would hide such mistakes. Several
 * tests therefore measure a place first and then press there, whatever is on top by then.
 */
import type { Locator } from '@playwright/test';

import { expect, test } from './test';

/** Returns the middle of a control, so that a test can press there even after the control has gone. */
async function placeOf(control: Locator) {
  // A control that isn't visible has no box, so it must be on the screen when this is called.
  const { x, y, width, height } = (await control.boundingBox())!;
  return [x + width / 2, y + height / 2] as const;
}

test('a double tap on a back button closes only one screen', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await expect(page.getByPlaceholder('Nhập mật khẩu')).toBeVisible();
  await page.getByRole('button', { name: 'Debug tools' }).click();
  // The second click comes while the first is closing the debug screen. The password field must
  // still be there afterwards.
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
  await expect(page.getByRole('tab', { name: 'Requests' })).toBeHidden();
  await expect(page.getByPlaceholder('Nhập mật khẩu')).toBeVisible();
});

test("a double tap on a back button doesn't also press the tab that reappears below it", async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answer('topics/105', { isDropped: true });
  await page.goto('/');
  const quibo = page.getByRole('tab', { name: 'Quibo' });
  await quibo.click();
  await page.getByRole('button', { name: /Làm quen với Emma/ }).click();
  await expect(page.getByText('Không có dữ liệu')).toBeVisible();
  const back = page.getByRole('button', { name: 'Quay lại' }).first();
  // A trial click presses nothing, but waits until the button has stopped moving, so the box
  // measured next is its final place.
  await back.click({ trial: true });
  const { x, y, width, height } = (await back.boundingBox())!;
  // Taps the part of the button that covers a tab. Anywhere else, the test would pass even if a tap went
  // through.
  for (const _tap of [1, 2]) await page.touchscreen.tap(x + width * 0.75, y + height / 2);
  await expect(quibo).toBeVisible();
  // Gives a tab that was pressed by mistake time to become the selected one.
  await page.waitForTimeout(500);
  await expect(quibo).toHaveAttribute('aria-selected', 'true');
});

test('a double click selects no text', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Chào mừng bạn đến').dblclick();
  expect(await page.evaluate(() => getSelection()?.toString())).toBe('');
});

test('a sheet that is closing ignores presses', async ({ page }) => {
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=ModalClose');
  await page.getByRole('button', { name: 'Rời bài học' }).click();
  const stay = page.getByRole('button', { name: 'Học tiếp' });
  await stay.click({ trial: true });
  // Both places are measured before the first tap, because that tap starts to close the sheet.
  const [stayAt, stopAt] = [
    await placeOf(stay),
    await placeOf(page.getByRole('button', { name: 'Tạm dừng' })),
  ];
  await page.touchscreen.tap(...stayAt);
  await page.touchscreen.tap(...stopAt);
  await expect(stay).toBeHidden();
  // The second tap landed on the stop button, so a count of 0 shows that the closing sheet ignored
  // it.
  await expect(page.getByText('Đã dừng 0 lần, âm thanh đang phát')).toBeVisible();
});

test('a double tap opens a popup and leaves it open', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  const profile = page.getByRole('tab', { name: 'Profile' });
  await profile.click({ trial: true });
  const place = await placeOf(profile);
  // The popup may cover the tab after the first click, so the mouse presses the place and not the
  // control. Each press is held for 40 milliseconds.
  await page.mouse.dblclick(...place, { delay: 40 });
  // Waits longer than a popup takes to open or close.
  await page.waitForTimeout(900);
  await expect(page.getByText('Bạn chưa đăng nhập')).toBeVisible();
});
