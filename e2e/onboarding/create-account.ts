import type { Page } from '@playwright/test';

import { button, expect, newPhone, type ServerDesk } from '../test';

/** Completes the registration form that is open, and presses the button to start learning. */
export async function createAccount(page: Page, server: ServerDesk) {
  const phone = newPhone();
  await page.getByPlaceholder('Nhập số điện thoại của bạn').fill(phone);
  await button(page, 'Tiếp tục').click();
  await button(page, 'Nhận mã qua Zalo').click();
  await expect(page.getByLabel('otp-input')).toBeFocused();
  await page.getByLabel('otp-input').pressSequentially((await server.code(phone)) ?? '');
  const password = page.getByLabel('password-input', { exact: true });
  await expect(password).toBeFocused();
  await password.fill('matkhau');
  await page.getByLabel('re-password-input').fill('matkhau');
  await button(page, 'Đăng ký').click();
  await button(page, 'Vào học ngay').click();
}
