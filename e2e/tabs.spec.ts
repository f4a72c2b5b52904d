import type { Browser, Page } from '@playwright/test';

import { button, expect, placeAtRest, test } from './test';

test('a guest is asked to sign up before the profile opens', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByText('Bạn chưa đăng nhập')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Bạn chưa đăng nhập')).toBeHidden();
  await expect(page.getByRole('tab', { name: 'Learn' })).toHaveAttribute('aria-selected', 'true');
});

for (const [name, answer] of [
  ['', { delay: 800 }],
  [', even if the server fails', { delay: 800, httpStatus: 500, body: { status: 500 } }],
] as const) {
  test(`a press on the open tab reloads it${name}`, async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP', topic: 2 });
    await page.goto('/');
    await page.getByText('Không hiện thông báo này nữa').click();
    const learn = page.getByRole('tab', { name: 'Learn' });
    await server.answer('/communicate/topics', answer);
    await learn.click();
    await expect(learn).toBeHidden();
    await expect(page.getByRole('tab')).toHaveCount(3);
    await expect(learn).toBeVisible();
  });
}

test('the app says that the connection is gone, and keeps the back button in view', async ({
  page,
  context,
}) => {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  const back = button(page, 'Quay lại');
  const before = await placeAtRest(back);
  await context.setOffline(true);
  const bar = page.getByText('Không có kết nối internet');
  await expect(bar).toBeVisible();
  const { y, height } = await placeAtRest(bar);
  expect((await placeAtRest(back)).y).toBeGreaterThan(y + height);
  await context.setOffline(false);
  await expect(bar).toBeHidden();
  expect(await placeAtRest(back)).toEqual(before);
});

const SCRIPTS = '**/*.js';

test('a screen that could not be loaded can be tried again', async ({ page }) => {
  await page.goto('/');
  const login = page.getByText('Tôi đã có tài khoản');
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  await page.route(SCRIPTS, (route) => route.abort());
  await login.click();
  const again = page.getByText('Bạn ấn thử lại nha');
  await expect(again).toBeVisible();
  await page.unroute(SCRIPTS);
  await again.click();
  await expect(page.getByPlaceholder('Nhập mật khẩu')).toBeVisible();
});

test('a press on a tab tries again if its screen could not be loaded', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/');
  const gym = page.getByRole('tab', { name: 'Gym' });
  await expect(gym).toBeVisible();
  await page.route(SCRIPTS, (route) => route.abort());
  await gym.click();
  await expect(page.getByText('Bạn ấn thử lại nha')).toBeVisible();
  await page.unroute(SCRIPTS);
  await gym.click();
  await expect(page.getByText('Khóa học mở rộng')).toBeVisible();
  await expect(gym).toBeVisible();
});

/** Counts the frames that the browser draws for a page within a moment. */
async function drawnFrames(browser: Browser, page: Page) {
  // The change from one tab to another draws frames as well. They don't count.
  await page.waitForTimeout(400);
  await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline.frame'] });
  await page.waitForTimeout(400);
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as {
    traceEvents: { name: string }[];
  };
  return traceEvents.filter(({ name }) => name === 'DrawFrame').length;
}

test('what moves in a tab stands still while another tab covers it', async ({
  browser,
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG' });
  // These pictures never arrive, so their placeholders keep shimmering.
  await page.route('**/gym-*.png', () => {});
  await page.goto('/');
  for (const [name, isMoving] of [
    ['Gym', true],
    ['Profile', false],
    ['Gym', true],
    ['Learn', true],
  ] as const) {
    const tab = page.getByRole('tab', { name, exact: true });
    await tab.click();
    await expect
      .poll(async () => (await drawnFrames(browser, page)) > 0, { message: name })
      .toBe(isMoving);
  }
});
