/*
 * Walks through a forgotten password: find the account by phone number, enter the code, choose a
 * new password, and arrive signed in. The helpers each cover one screen and have to run in that
 * order, since each starts where the one before ends. Codes are read from the test server. The
 * first test covers a learner with an e-mail address, and the group below shares the way by SMS
 * and varies what happens at the end.
 */
import type { Page } from '@playwright/test';

import { expect, learnTab, newPhone, test } from '../test';

test.use({ pageClock: 'fast' });

const SET = '/user/update-password-with-otp';
const LEVEL = '/learnfeed/level';

const codeField = (page: Page) => page.getByLabel('otp-input');
/**
 * Without `exact`, this label would also match `re-password-input`, and Playwright refuses to fill
 * a field when two match.
 */
const passwordField = (page: Page) => page.getByLabel('password-input', { exact: true });
/**
 * More than one button with this name can be on the page, and a click needs a single match, so the
 * last one is taken.
 */
const next = (page: Page) => page.getByRole('button', { name: 'Tiếp tục' }).last();
const learn = (page: Page) => page.getByRole('tab', { name: 'Learn' });

/**
 * What follows depends on the account: with an e-mail address the app asks where to send the code,
 * and without one it goes straight to the code field.
 */
async function findAccount(page: Page, phone: string) {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await page.getByText('Quên mật khẩu?').click();
  await page.getByPlaceholder('Nhập số điện thoại', { exact: true }).fill(phone);
  await next(page).click();
}

async function enterCode(page: Page, code = '') {
  await codeField(page).fill(code);
  // No button is pressed after the code. The focus on the password field shows that the app has
  // moved on by itself.
  await expect(passwordField(page)).toBeFocused();
}

async function setPassword(page: Page, password: string) {
  await passwordField(page).fill(password);
  await page.getByLabel('re-password-input').fill(password);
  // Enter in the second field submits the form, so callers need no further click.
  await page.getByLabel('re-password-input').press('Enter');
}

test('a learner sets a new password with a code by e-mail, and stays signed in', async ({
  page,
  server,
}) => {
  const phone = newPhone();
  await server.addLearner(`before-${phone}`, { phone, email: 'an@example.com' });
  await findAccount(page, phone);
  // SMS is chosen beforehand, so the test has to switch to e-mail itself.
  await expect(page.getByRole('radio', { name: 'Số điện thoại' })).toBeChecked();
  await page.getByRole('radio', { name: 'an@example.com' }).click();
  await next(page).click();
  await expect(codeField(page)).toBeVisible();
  await enterCode(page, await server.code(phone));
  await expect(page.getByText('Thiết lập mật khẩu mới')).toBeVisible();
  await setPassword(page, 'matkhau');
  await expect(learn(page)).toBeVisible();
  // Reloading drops what the page holds in memory, so this proves that the session was stored.
  await page.reload();
  await expect(learn(page)).toBeVisible();
});

test.describe('a new password with a code by SMS', () => {
  const phone = newPhone(0);

  // Each test in this group starts on the password form, with the code already accepted. The
  // learner has no e-mail address, so there is no choice of where to send it.
  test.beforeEach(async ({ page, server }) => {
    await server.addLearner(`before-${phone}`, { phone });
    await findAccount(page, phone);
    await expect(page.getByText('Nhập mã gồm 6 chữ số đã gửi tới')).toBeVisible();
    await enterCode(page, await server.code(phone));
  });

  test('signs the learner in, once both passwords are the same', async ({ page }) => {
    const complaint = page.getByText('Mật khẩu không khớp');
    await passwordField(page).fill('matkhau');
    await page.getByLabel('re-password-input').fill('mat');
    await expect(complaint).toBeVisible();
    await page.getByLabel('re-password-input').fill('');
    await expect(complaint).toBeHidden();
    await setPassword(page, 'matkhau');
    await expect(learn(page)).toBeVisible();
  });

  test("leads to the onboarding if the learner hasn't finished it", async ({ page, server }) => {
    // This reply has to be set before the password is saved, because it decides which screen comes
    // next. An empty object stands for a learner without a level.
    await server.answerWith(LEVEL, {});
    await setPassword(page, 'matkhau');
    await expect(page.getByText('Chạm vào đây để bắt đầu')).toBeVisible();
  });

  test("leads home if the server can't say which screen comes next", async ({ page, server }) => {
    await server.answer(LEVEL, { httpStatus: 500, body: { status: 500 } });
    await setPassword(page, 'matkhau');
    await expect(learnTab(page)).toBeVisible();
  });

  test('signs the learner in even if they press Back while it is being saved', async ({
    page,
    server,
  }) => {
    // The delay keeps the request open long enough to go back while it is still running.
    await server.answer(SET, { delay: 1500 });
    await setPassword(page, 'matkhau');
    // Waiting until the server has the request makes sure that Back is pressed during the saving,
    // not before it.
    await expect.poll(() => server.received(SET)).toHaveLength(1);
    await page.goBack();
    // The earlier screen shows first, and once the delayed reply arrives the app still goes on to
    // the signed-in screen.
    await expect(page.getByText('Tìm tài khoản')).toBeVisible();
    await expect(learn(page)).toBeVisible();
  });
});
