/*
 * Checks that an error toast doesn't get in the learner's way: a button it overlaps still works,
 * and a swipe removes it. Both tests have the server answer a request with status 500, and find
 * the toast by the message in that answer. They need its box from placeAtRest before they touch
 * the screen.
 */
import { button, expect, placeAtRest, test } from './test';

test('a back button can be pressed although a toast overlaps it', async ({ page, server }) => {
  await server.answer('/auth', { httpStatus: 500, body: { status: 500, message: 'Bận' } });
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await page.getByPlaceholder('Nhập số điện thoại của bạn').fill('0912345678');
  await page.getByPlaceholder('Nhập mật khẩu').fill('bi-mat');
  await button(page, 'Đăng nhập').click();
  const toast = await placeAtRest(page.getByRole('alert').filter({ hasText: 'Bận' }));

  const back = (await button(page, 'Quay lại').boundingBox())!;
  // Four pixels above the button's lower edge. The next check proves that this is lower than the
  // toast's top, as the tap wouldn't test an overlap otherwise.
  const below = back.y + back.height - 4;
  expect(below).toBeGreaterThan(toast.y);
  await page.touchscreen.tap(back.x + back.width / 2, below);
  await expect(page.getByText('Tôi đã có tài khoản')).toBeVisible();
});

test('a swipe up closes a toast early', async ({ page, server }) => {
  await server.answer('/learnfeed/level', {
    httpStatus: 500,
    body: { status: 500, message: 'Bận' },
  });
  // Disables the timer that would close the toast by itself.
  await page.addInitScript(() => {
    // Keeps the real function for delays under 1000 ms. With a longer delay, the replacement
    // returns 0 and the callback never runs.
    const { setTimeout } = window;
    addEventListener('click', () => {
      window.setTimeout = ((run: () => void, time = 0) =>
        time < 1000 ? setTimeout(run, time) : 0) as never;
    });
  });
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  const toast = page.getByRole('alert').filter({ hasText: 'Bận' });
  await expect(toast).toHaveCSS('opacity', '1');

  const { x, y, width, height } = await placeAtRest(toast);
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', rise: number) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: x + width / 2, y: y + height / 2 - rise }],
    });
  await touch('touchStart', 0);
  // A rise of 5 pixels must leave the toast open, while 30 must close it before the finger is
  // lifted.
  await touch('touchMove', 5);
  await expect(toast).toHaveCSS('opacity', '1');
  await touch('touchMove', 30);
  await expect(toast).toBeHidden();
});
