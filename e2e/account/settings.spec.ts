/*
 * Drives the account settings in a browser: changing the profile and the password, signing out and
 * in again, deleting the account and pressing the reminder switch. Each test signs in through the
 * `signIn` fixture, reaches the settings with `openSettings` and then finds its controls by their
 * visible labels. What the screen can't prove, the tests read from the requests that `server` has
 * recorded.
 */
import type { Locator, Page } from '@playwright/test';

import { button, expect, learnTab, newPhone, test } from '../test';

test.use({ pageClock: 'fast' });

const PASSWORD = 'bi-mat';
const USER = '/usersv/api/v1/user';

/**
 * Fills in a form's first field once the form has focused it. If the test were faster, the focus could jump
 * back from the next field.
 */
async function fillFirst(field: Locator, text: string) {
  await expect(field).toBeFocused();
  await field.fill(text);
}

async function openSettings(page: Page) {
  await page.goto('/');
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Cài đặt').click();
  await expect(page.getByText('Cài đặt tài khoản')).toBeVisible();
}

test('a learner changes their name, picture and password, and can then sign in only with the new password', async ({
  page,
  server,
  signIn,
}) => {
  const phone = newPhone();
  await signIn({ phone, username: 'Lan', email: 'lan@example.com' }, PASSWORD);
  await openSettings(page);

  await button(page, 'Cập nhật thông tin').click();
  const save = button(page, 'Cập nhật');
  await fillFirst(page.getByLabel('Họ và tên'), 'Lan Anh');
  // The wait starts before the click, because an event that fires while nobody is waiting for it
  // would be missed.
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Đổi ảnh đại diện').last().click();
  await (await choosing).setFiles('src/assets/icon.png');
  await expect(page.locator('img[src^="blob:"]')).toBeVisible();
  await save.click();
  await expect(page.getByText('Thay đổi thông tin thành công')).toBeVisible();
  await expect(page.getByText('Lan Anh')).toBeVisible();
  // The first recorded upload is undefined if no picture has reached the server, so the next check
  // fails in that case.
  const [upload] = await server.received('/usersv/api/v1/avatar');
  expect(upload).toBeDefined();

  await button(page, 'Cài đặt').click();
  await button(page, 'Đổi mật khẩu').click();
  await fillFirst(page.getByLabel('Mật khẩu cũ'), 'khac');
  // Labels match on a part of their text and in any case, so without `exact` this would also find
  // the field for the repetition.
  await page.getByLabel('Mật khẩu mới', { exact: true }).fill('moi-tinh');
  // The space at the end is the only difference, so the message also proves that the form doesn't
  // trim before it compares.
  await page.getByLabel('Nhập lại mật khẩu mới').fill('moi-tinh ');
  await expect(page.getByText('Nhập lại mật khẩu không khớp')).toBeVisible();
  await page.getByLabel('Nhập lại mật khẩu mới').fill('moi-tinh');
  // A locator is looked up anew at each use, so `save` now finds the button of the password form.
  await save.click();
  const refusal = page.getByText('Mật khẩu cũ chưa đúng.');
  await expect(refusal).toBeVisible();
  await page.getByLabel('Mật khẩu cũ').fill(PASSWORD);
  // A press right after another one is ignored as part of a double press. No learner types that fast, but this
  // test does.
  await expect(refusal).toBeHidden();
  await save.click();
  await expect(page.getByText('Thay đổi mật khẩu thành công')).toBeVisible();

  await button(page, 'Cài đặt').click();
  await button(page, 'Đăng xuất').click();
  await page.getByText('Tôi đã có tài khoản').click();
  await fillFirst(page.getByPlaceholder('Nhập số điện thoại của bạn'), phone);
  // The old password has to fail first. The message of success alone wouldn't prove that the
  // account has changed.
  await page.getByPlaceholder('Nhập mật khẩu').fill(PASSWORD);
  await button(page, 'Đăng nhập').click();
  await expect(page.getByText('Sai mật khẩu')).toBeVisible();
  await page.getByPlaceholder('Nhập mật khẩu').fill('moi-tinh');
  await button(page, 'Đăng nhập').click();
  await expect(learnTab(page)).toBeVisible();
});

test('an account is deleted only after the second yes, and only if the server agrees', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await openSettings(page);
  // Only the first deletion fails, so the second attempt further down can succeed.
  await server.answer(`DELETE ${USER}`, { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Xoá tài khoản').click();
  // The second press of the double-click could land on the next question. No request may have gone
  // out afterwards.
  await button(page, 'Tiếc quá nhưng ... Vẫn xoá').dblclick();
  await expect(page.getByText('Tài khoản sắp bị xoá')).toBeVisible();
  expect(await server.received(`DELETE ${USER}`)).toHaveLength(0);

  await button(page, 'Buồn thật nhưng ... Vẫn xoá').click();
  await expect(page.getByRole('alert')).toBeVisible();
  // After the refused deletion the learner must still be signed in, so no sign-out may have been
  // sent.
  expect(await server.received('/usersv/api/v1/logout')).toHaveLength(0);

  await button(page, 'Xoá tài khoản').click();
  await button(page, 'Buồn thật nhưng ... Vẫn xoá').click();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  // Counts both the refused attempt and the one that worked.
  expect(await server.received(`DELETE ${USER}`)).toHaveLength(2);
  expect(await server.received('/usersv/api/v1/logout')).toHaveLength(1);
});

test('the switch for reminders says why it stays off in a browser', async ({ page, signIn }) => {
  await signIn();
  await openSettings(page);
  const reminders = page.getByRole('switch', { name: 'Thông báo' });
  await reminders.click();
  await expect(page.getByText('Lời nhắc học chỉ gửi đến điện thoại')).toBeVisible();
  await expect(reminders).not.toBeChecked();
});
