/*
 * Signs out in one tab and checks a second tab of the same browser context, which shares its
 * storage.
 */
import { button, expect, learnTab, test } from '../test';

test('a sign-out in one tab leads the other tab to the start screen, without a notice of a strange device', async ({
  page,
  context,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  const other = await context.newPage();
  await other.goto('/');
  await expect(learnTab(other)).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Cài đặt').click();
  await button(page, 'Đăng xuất').click();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();

  await other.getByRole('tab', { name: 'Profile' }).click();
  await expect(other.getByText('Bắt đầu ngay')).toBeVisible();
  // A notice that came late would be missed without this pause, since the check for hidden passes
  // at once.
  await other.waitForTimeout(1000);
  await expect(other.getByText('Ok, tớ hiểu rồi')).toBeHidden();
});
