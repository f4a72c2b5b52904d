import { button, expect, test } from './test';

test('the Tab key stops at the controls of a form, and nowhere between them', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'login')).toBeEnabled();
  await button(page, 'login').press('Enter');
  await expect(page.getByPlaceholder('Nhập số điện thoại của bạn')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByPlaceholder('Nhập mật khẩu')).toBeFocused();
  await page.keyboard.press('Tab');
  // If the key pressed the button twice, the password would be hidden again.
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

test.describe('a record button', () => {
  test.use({ permissions: ['microphone'] });

  test('gets the focus back after each take', async ({ page }) => {
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=MicSet');
    const mic = button(page, 'Ghi âm').first();
    await mic.click({ trial: true });
    await mic.press('Enter');
    await button(page, 'Dừng ghi âm').press('Enter');
    await expect(mic).toBeFocused();
  });
});

test.describe('on an iPhone', () => {
  test.use({
    userAgent:
      'Mozilla/5.0 (iPhone; CPU iPhone OS 18_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/18.5 Mobile/15E148 Safari/604.1',
  });

  test("fields don't make the page zoom, and the bottom of the screen stays above the keyboard", async ({
    page,
  }) => {
    // An iPhone's keyboard covers the page. Only the visual viewport shrinks.
    await page.addInitScript(() => {
      const view = Object.assign(new EventTarget(), { height: innerHeight, scale: 1 });
      Object.defineProperty(window, 'visualViewport', { value: view });
    });
    const show = (height: number, scale = 1) =>
      page.evaluate(
        (size) => {
          Object.assign(window.visualViewport!, size).dispatchEvent(new Event('resize'));
        },
        { height, scale },
      );
    await page.goto('/');
    await expect(page.locator('meta[name=viewport]')).toHaveAttribute(
      'content',
      /maximum-scale=1$/,
    );
    await button(page, 'login').click();
    const foot = async () => {
      const box = await page.getByText('Bạn chưa có tài khoản').boundingBox();
      return box!.y + box!.height;
    };
    await expect.poll(foot).toBeGreaterThan(700);
    await show(460);
    await expect.poll(foot).toBeLessThan(460);
    await show(406, 2);
    await expect.poll(foot).toBeGreaterThan(700);
  });
});
