import { button, expect, test } from './test';

test.use({ pageClock: 'fast' });

test.describe("a screen whose code can't be loaded", () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('/');
    await expect(page.getByText('Tôi đã có tài khoản')).toBeVisible();
  });

  test('opens by itself when the connection is back', async ({ page, context }) => {
    await context.setOffline(true);
    await page.getByText('Tôi đã có tài khoản').click();
    const retry = page.getByRole('button', { name: 'Thử lại' });
    await retry.click();
    await expect(retry).toBeVisible();
    await context.setOffline(false);
    await expect(page.getByPlaceholder('Nhập mật khẩu')).toBeVisible();
  });

  test('reloads the page if the site has been rebuilt', async ({ page }) => {
    let isOldPage = true;
    await page.route('**/*', (route) => {
      const request = route.request();
      if (request.isNavigationRequest()) isOldPage = false;
      const isGone = isOldPage && request.url().endsWith('.js');
      return isGone ? route.fulfill({ status: 404 }) : route.continue();
    });
    await page.getByText('Tôi đã có tài khoản').click();
    const retry = page.getByRole('button', { name: 'Thử lại' });
    await retry.click();
    await retry.click();
    await expect(page.getByText('Tôi đã có tài khoản')).toBeVisible();
  });
});

test('an endless animation stops beneath another screen, and continues afterwards', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  const drawing = page.locator('[aria-hidden] > svg[preserveAspectRatio]').first();
  const isMoving = async () => {
    const before = await drawing.innerHTML();
    await page.waitForTimeout(200);
    return (await drawing.innerHTML()) !== before;
  };
  await expect.poll(isMoving).toBe(true);
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Tìm bạn luyện nói').click();
  await button(page, 'Xem hướng dẫn').click();
  await expect.poll(isMoving).toBe(false);
  await button(page, 'Quay lại').click();
  await page.getByRole('tab', { name: 'Learn' }).click();
  await expect.poll(isMoving).toBe(true);
});

test('fonts that have failed to load are loaded when the connection is back', async ({
  page,
  context,
}) => {
  const states = () =>
    page.evaluate(() => [...new Set([...document.fonts].map(({ status }) => status))]);
  await page.route('**/*.ttf', (route) => route.abort());
  await page.goto('/');
  await expect.poll(states).toEqual(['error']);
  await page.unrouteAll();
  await context.setOffline(true);
  await context.setOffline(false);
  await expect.poll(states).toEqual(['loaded']);
});
