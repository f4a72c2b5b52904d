/*
 * Tests the sign-up from the phone number through the code to the password, with its side paths:
 * numbers that are invalid or taken, sending a code again, wrong or expired codes, and Back while
 * a request is under way. `openForm`, `continueWith` and `choosePassword` are the steps that the
 * tests share, in this order, with the code entered between the last two. `phone` is new for each
 * test and has no account at first. The path constants serve both to set replies and to count
 * requests.
 */
import type { Page } from '@playwright/test';

import type { OtpChannel } from '../../src/constants/server-codes';
import { setClock } from '../fast-clock';
import { expect, newPhone, test } from '../test';

test.use({ pageClock: 'fast' });

const CHECK = '/user/pre-sign-up';
const SEND = '/user/send-otp-sms';
const VERIFY = '/user/verify-otp-sms';
/**
 * The method is included because the same path also takes other requests, such as the one that
 * deletes an account.
 */
const CREATE = 'POST /usersv/api/v1/user';

/** The sign-up's phone field. The sign-in screen below it has the same field, so we need the last one. */
const phoneField = (page: Page) => page.getByPlaceholder('Nhập số điện thoại của bạn').last();
const codeField = (page: Page) => page.getByLabel('otp-input');
/**
 * The name may be just a part of the label, so "Nhận mã qua" finds the buttons of both channels.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name });

async function openForm(page: Page) {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await page.getByText('Đăng ký').click();
  await expect(phoneField(page)).toBeFocused();
  // Some of the form's messages appear after a pause or disappear again. The tests check this in real time.
  await setClock(page, 'real');
}

async function continueWith(page: Page, phone: string) {
  await phoneField(page).fill(phone);
  await button(page, 'Tiếp tục').click();
}

async function choosePassword(page: Page, password: string) {
  // Without `exact`, the label would also match "re-password-input".
  const first = page.getByLabel('password-input', { exact: true });
  await expect(first).toBeFocused();
  await first.fill(password);
  await page.getByLabel('re-password-input').fill(password);
  await button(page, 'Đăng ký').click();
}

let phone: string;
test.beforeEach(() => {
  phone = newPhone();
});

test("a learner signs up with a code by SMS when the one by Zalo doesn't arrive", async ({
  page,
  server,
}) => {
  // Has to come before the app loads, so that its timers run on the clock that `fastForward`
  // moves.
  await page.clock.install();
  const available_otp_methods: OtpChannel[] = ['SMS_ZALO', 'SMS_BRANDNAME'];
  await server.answerWith(CHECK, { phone, available_otp_methods });
  await openForm(page);
  await continueWith(page, phone);
  await expect(page.getByText(`Mã xác thực sẽ được gửi đến số điện thoại ${phone}`)).toBeVisible();
  // A list checks the number and the order of the buttons as well as their texts.
  await expect(button(page, 'Nhận mã qua')).toHaveText([
    'Nhận mã qua Zalo',
    'Nhận mã qua tin nhắn',
  ]);
  await button(page, 'Nhận mã qua Zalo').click();

  await expect(page.getByText('Nhập mã gồm 6 chữ số đã gửi tới Zalo')).toBeVisible();
  await expect(codeField(page)).toBeFocused();
  const offer = button(page, 'nhận qua tin nhắn SMS');
  await expect(offer).toBeDisabled();
  // Skips the time for which the offer stays disabled.
  await page.clock.fastForward(45_000);
  await offer.click();
  // The sentence for Zalo begins with the same words, so only an exact match proves that the
  // screen has changed.
  await expect(page.getByText('Nhập mã gồm 6 chữ số đã gửi tới', { exact: true })).toBeVisible();

  const otp = (await server.code(phone)) ?? '';
  await codeField(page).pressSequentially(otp);
  await expect(page.getByText('Tạo mật khẩu')).toBeVisible();
  // This is the first check that was sent, and it holds the whole code. So typing digit by digit
  // sent nothing too early, and no button was needed.
  const [check] = await server.received(VERIFY);
  expect(check?.body).toMatchObject({ otp, phone, sms_service_provider: 'SMS_BRANDNAME' });

  // The sign-in removes spaces from a password, so this form must do the same.
  await choosePassword(page, 'mat khau');
  await expect(page.getByText('Đăng ký thành công!')).toBeVisible();
  expect((await server.received(CREATE))[0]?.body).toMatchObject({ phone, password: 'matkhau' });
});

test('an invalid number gets an error after a pause, and a number that has an account leads to the sign-in', async ({
  page,
  server,
}) => {
  await server.addLearner(`taken-${phone}`, { phone });
  await openForm(page);
  const complaint = page.getByText('Số điện thoại không hợp lệ!');
  // Nine of the ten digits. The button is disabled at once, but the message must hold back for a
  // while, so the checks for hidden and then visible depend on their order.
  await phoneField(page).fill(phone.slice(0, 9));
  await expect(button(page, 'Tiếp tục')).toBeDisabled();
  await expect(complaint).toBeHidden();
  await expect(complaint).toBeVisible();
  // Adds the tenth digit, which makes the number valid and removes the message.
  await phoneField(page).press(phone.slice(9));
  await expect(complaint).toBeHidden();

  await phoneField(page).press('Enter');
  await expect(page.getByText('Tài khoản đã tồn tại')).toBeVisible();
  await button(page, 'Đăng nhập').click();
  // The sign-in form shows its number in groups, as in 0912 345 678, while the sign-up keeps it
  // plain. The pattern thus proves both that the sign-in is open and that it has taken over the
  // number.
  await expect(phoneField(page)).toHaveValue(/^\d{4} \d{3} \d{3}$/);

  // The learner changes the number in the sign-in form, and then tries to sign up with the first number
  // again.
  await phoneField(page).fill('0');
  await button(page, 'Đăng ký').click();
  await continueWith(page, phone);
  await expect(page.getByText('Tài khoản đã tồn tại')).toBeVisible();
  await button(page, 'Đăng nhập').click();
  // The lone 0 that was typed before must have been replaced, or the pattern wouldn't match.
  await expect(phoneField(page)).toHaveValue(/^\d{4} \d{3} \d{3}$/);
});

test('the sign-up works with the keyboard alone', async ({ page }) => {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  // The sign-in form focuses its first field once it has settled. We wait for that. Otherwise the focus
  // could leave the button just before Enter.
  await expect(phoneField(page)).toBeFocused();
  await button(page, 'Đăng ký').press('Enter');
  await expect(phoneField(page)).toBeFocused();
  await page.keyboard.type(phone);
  await page.keyboard.press('Enter');
  await expect(button(page, 'Nhận mã qua Zalo')).toBeVisible();
  // Closing the choice of channels has to return the focus to the field, or a learner without a
  // mouse would lose their place.
  await page.keyboard.press('Escape');
  await expect(phoneField(page)).toBeFocused();
});

test("the number can't be changed while it is being checked and while its code is being sent", async ({
  page,
  server,
}) => {
  await openForm(page);
  // The delays keep both requests open long enough for the test to see the locked field.
  await server.answer(CHECK, { delay: 1000 });
  await server.answer(SEND, { delay: 1500 });
  await phoneField(page).fill(phone);
  await phoneField(page).press('Enter');
  // The second Enter comes while the number is being checked and must not start another check.
  await phoneField(page).press('Enter');
  await expect(phoneField(page)).not.toBeEditable();

  // If the learner closes the popup without a choice, the number can be changed again.
  await page.getByText('Chọn phương thức').click();
  await page.getByRole('button', { name: 'Đóng' }).click({ position: { x: 10, y: 10 } });
  await expect(phoneField(page)).toBeEditable();

  await button(page, 'Tiếp tục').click();
  await button(page, 'Nhận mã qua Zalo').click();
  await expect(page.getByText('Chọn phương thức')).toBeHidden();
  await expect(phoneField(page)).not.toBeEditable();
  await expect(codeField(page)).toBeVisible();
  // One check for the two presses of Enter and one for the button after the popup was closed. A
  // third would mean that the second Enter had counted.
  expect(await server.received(CHECK)).toHaveLength(2);
  expect(await server.received(SEND)).toHaveLength(1);
});

test('a learner can have the code sent again five times, and then once by SMS', async ({
  page,
  server,
}) => {
  await page.clock.install();
  await openForm(page);
  await continueWith(page, phone);
  await button(page, 'Nhận mã qua Zalo').click();
  for (let count = 1; count <= 5; count += 1) {
    // The countdown may already have lost a second when the test looks.
    await expect(page.getByText(/^Gửi lại OTP cho tôi 00:(30|29)$/)).toBeVisible();
    await page.clock.fastForward(30_000);
    await button(page, 'Gửi lại OTP cho tôi').click();
  }
  await page.clock.fastForward(45_000);
  await expect(page.getByText('Vui lòng thử lại sau')).toBeVisible();
  // The first code and the five that were sent again make six. The one by SMS below is the
  // seventh.
  await expect.poll(() => server.received(SEND)).toHaveLength(6);
  await button(page, 'nhận qua tin nhắn SMS').click();
  await expect.poll(() => server.received(SEND)).toHaveLength(7);
});

test.describe('when a code can only be sent by SMS', () => {
  let code: string;

  test.beforeEach(async ({ page, server }) => {
    // The outer hook has already run, so this replaces its number with one for which the app
    // doesn't ask for a channel.
    phone = newPhone(0);
    await openForm(page);
    await continueWith(page, phone);
    // The code must have been sent before the test can ask the server for it.
    await expect(codeField(page)).toBeVisible();
    code = (await server.code(phone)) ?? '';
  });

  test('it is sent without asking, and after a wrong code the learner can type another one', async ({
    page,
  }) => {
    await expect(page.getByText('nhận qua tin nhắn SMS')).toBeHidden();
    // Five digits are filled in and the sixth is pressed, which completes the code and has it
    // checked.
    await codeField(page).fill('00000');
    await codeField(page).press('0');
    await expect(page.getByText('Mã xác thực chưa đúng.')).toBeVisible();
    await expect(codeField(page)).toHaveValue('');
    // The code may have spaces when it is copied from the message.
    await codeField(page).fill(` ${code.slice(0, 3)} ${code.slice(3)}`);
    await expect(page.getByText('Tạo mật khẩu')).toBeVisible();
    await page.goBack();
    // Back skips the screen for the code, which has been used, and the number is still there.
    await expect(phoneField(page)).toHaveValue(phone);
  });

  test('a code that is accepted after the learner has pressed Back opens nothing', async ({
    page,
  }) => {
    // Does nothing until the request is caught below. From then on, calling it lets the request
    // continue to the server.
    let answer = () => {};
    await page.route(`**${VERIFY}*`, async (route) => {
      await new Promise<void>((resolve) => (answer = resolve));
      await route.continue();
    });
    // Both waits start before the code is filled in, because that alone sends the request.
    const asked = page.waitForRequest(`**${VERIFY}*`);
    const answered = page.waitForResponse(`**${VERIFY}*`);
    await codeField(page).fill(code);
    await asked;
    await button(page, 'Quay lại').last().click();
    // The reply comes while the screen is still closing.
    answer();
    await answered;
    // The password screen is hidden at this moment anyway. Only after a pause does its absence
    // show that the late reply was ignored.
    await page.waitForTimeout(1000);
    await expect(phoneField(page)).toBeVisible();
    await expect(page.getByText('Tạo mật khẩu')).toBeHidden();
  });

  test('a learner who presses Back while their account is being created still sees the welcome', async ({
    page,
    server,
  }) => {
    await codeField(page).fill(code);
    await server.answer(CREATE, { delay: 1500 });
    await choosePassword(page, 'matkhau');
    // Back must come after the request has left, since this test is about an account that is
    // already being created.
    await expect.poll(() => server.received(CREATE)).toHaveLength(1);
    await page.goBack();
    await expect(phoneField(page)).toBeVisible();
    await expect(page.getByText('Đăng ký thành công!')).toBeVisible();
  });

  test('a code that has expired leads back to the phone number', async ({ page, server }) => {
    await codeField(page).fill(code);
    await server.answer(CREATE, { body: { status: 133, message: 'Mã đã hết hạn.' } });
    await choosePassword(page, 'matkhau');
    // The alert has to show the message from the server's reply, and the learner returns to the
    // number to ask for a new code.
    await expect(page.getByRole('alert')).toHaveText('Mã đã hết hạn.');
    await expect(phoneField(page)).toHaveValue(phone);
  });
});
