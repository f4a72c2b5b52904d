import { expect, test } from './test';

test('Back still works after it had nothing to return to', async ({ page, context }) => {
  await page.goto('/');
  // A tab of its own has no page before the app.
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
