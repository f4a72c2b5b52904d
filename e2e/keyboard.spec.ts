import { button, expect, test } from './test';

test('the Tab key stops at the controls of a form, and nowhere between them', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'login')).toBeEnabled();
  await button(page, 'login').press('Enter');
  await expect(page.getByPlaceholder('Nhập số điện thoại của bạn')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByPlaceholder('Nhập mật khẩu')).toBeFocused();
  await page.keyboard.press('Tab');
  // A second press would hide the password again.
  await page.keyboard.press('Space');
  await expect(button(page, 'Ẩn mật khẩu')).toBeFocused();
});

for (const key of ['Enter', 'Space']) {
  test(`${key} presses a switch, once`, async ({ page }) => {
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=GlobalAudioPlayer');
    const control = page.getByRole('switch').first();
    await expect(control).not.toBeChecked();
    await control.press(key);
    await expect(control).toBeChecked();
  });
}

test.describe('a microphone', () => {
  test.use({ permissions: ['microphone'] });

  test('has the focus again after each take', async ({ page }) => {
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=MicSet');
    const mic = button(page, 'Ghi âm').first();
    await mic.click({ trial: true });
    await mic.press('Enter');
    await button(page, 'Dừng ghi âm').press('Enter');
    await expect(mic).toBeFocused();
  });
});
