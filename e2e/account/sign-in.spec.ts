/*
 * Tests the sign-in form: wrong passwords, focus, layout, a second device, Back at awkward
 * moments, the choice of the next screen and the grouping of the phone number. A new learner is
 * registered before each test, and their number is shared through `phone`. Most tests call
 * `openForm` and then `signInAs`. Delays and special replies are set on `server` before the
 * request that they are meant for.
 */
import type { Page } from '@playwright/test';

import { setClock } from '../fast-clock';
import { expect, holdBack, learnTab, newPhone, placeAtRest, test } from '../test';

test.use({ pageClock: 'fast' });

const PASSWORD = 'bi-mat';
const LEVEL = '/learnfeed/level';

const phoneField = (page: Page) => page.getByPlaceholder('Nhập số điện thoại của bạn');
const passwordField = (page: Page) => page.getByPlaceholder('Nhập mật khẩu');
const learn = (page: Page) => page.getByRole('tab', { name: 'Learn' });

async function openForm(page: Page) {
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await expect(phoneField(page)).toBeFocused();
  // Only the way to the form runs on the fast clock. The clock is switched after the form has
  // focused its field, so what follows happens in real time.
  await setClock(page, 'real');
}

async function signInAs(page: Page, phone: string, password = PASSWORD) {
  await phoneField(page).fill(phone);
  await passwordField(page).fill(password);
  await page.getByRole('button', { name: 'Đăng nhập' }).click();
}

let phone: string;
test.beforeEach(async ({ server }) => {
  phone = newPhone();
  await server.addLearner(`before-${phone}`, { phone }, PASSWORD);
});

test('a learner signs in after a wrong password, and stays signed in', async ({
  page,
  server,
  deviceId,
}) => {
  await openForm(page);
  await signInAs(page, phone, 'khac');
  await expect(page.getByText('Sai mật khẩu')).toBeVisible();
  await passwordField(page).fill(PASSWORD);
  // Typing a new password has to remove the old message before anything is sent again.
  await expect(page.getByText('Sai mật khẩu')).toBeHidden();
  await passwordField(page).press('Enter');
  await expect(learn(page)).toBeVisible();

  // The first request carried the wrong password, so only the last one is compared.
  const requests = await server.received('/auth');
  expect(requests.at(-1)?.body).toMatchObject({ phone, password: PASSWORD, device_id: deviceId });
  // Gives a busy machine time to store the sign-in.
  await page.waitForTimeout(1000);
  // A reload discards all that the page holds in memory, so the Learn tab can only come back if
  // the sign-in was stored.
  await page.reload();
  await expect(learn(page)).toBeVisible();
});

test("the form doesn't take the focus from a learner who is already typing their password", async ({
  page,
}) => {
  // `openForm` can't be used here, because it waits until the phone field has the focus. This test
  // moves on to the password before that.
  await page.goto('/');
  await setClock(page, 'real');
  await page.getByText('Tôi đã có tài khoản').click();
  await passwordField(page).focus();
  // Six characters with 100 ms each take about 600 ms. If the form took the focus in that time,
  // the rest of the characters would be missing from the password.
  await page.keyboard.type(PASSWORD, { delay: 100 });
  await expect(passwordField(page)).toHaveValue(PASSWORD);
});

test("an error message doesn't move the fields, even on a small phone", async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openForm(page);
  const before = await placeAtRest(passwordField(page));
  // Eight of the ten digits are too few, so the form shows its message about the format.
  await signInAs(page, phone.slice(0, 8));
  await expect(page.getByText('Sai định dạng số điện thoại.')).toBeVisible();
  expect(await passwordField(page).boundingBox()).toEqual(before);
});

test('a sign-in on a second device signs out the first one, which says so', async ({
  page,
  request,
}) => {
  await openForm(page);
  await signInAs(page, phone);
  await expect(learn(page)).toBeVisible();
  // Closes the app before the second sign-in. If its home screen were still loading, the app would notice
  // that sign-in at once, and not at its next start.
  await page.route('/closed', (route) => route.fulfill({ contentType: 'text/html', body: '' }));
  // The blank page has the same origin as the app, so the app is gone but what it has stored stays
  // in the browser.
  await page.goto('/closed');
  await request.post('/auth', { data: { phone, password: PASSWORD, device_id: 'another' } });

  await page.goto('/');
  await page.getByText('Ok, tớ hiểu rồi').click();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
});

// Each run slows down one of the two requests that follow each other in a sign-in.
for (const [what, path] of [
  ['the sign-in is under way', '/auth'],
  ['the app looks up the next screen', LEVEL],
] as const) {
  test(`a learner who presses Back while ${what} still gets into the app`, async ({
    page,
    server,
  }) => {
    await openForm(page);
    await server.answer(path, { delay: 1500 });
    await signInAs(page, phone);
    // Back must be pressed after the request has gone out and before its reply, which leaves 1.5
    // seconds.
    await expect.poll(() => server.received(path)).toHaveLength(1);
    await page.goBack();
    // The start screen has to appear first. It shows that Back worked and that the sign-in
    // finished only afterwards.
    await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
    await expect(learn(page)).toBeVisible();
  });
}

test("a sign-in that finishes late doesn't interrupt what the learner has begun since", async ({
  page,
  server,
}) => {
  await server.standAt({ road: 'GIAO_TIEP' });
  await openForm(page);
  // The reply to the sign-in waits until `answer` is called, so the learner can begin a lesson in
  // the meantime.
  const answer = await holdBack(page, /\/auth\b/);
  await signInAs(page, phone);
  await page.goBack();
  await page.getByText('Bắt đầu ngay').click();
  await page.getByText('HỌC THỬ NGAY').click();
  const lesson = page.getByRole('button', { name: 'Học cơ bản' });
  await expect(lesson).toBeVisible();
  // This level would normally lead a learner to the onboarding, so an app that still followed it
  // would leave the lesson.
  await server.answerWith(LEVEL, {
    is_completed_on_board: false,
    communicate_onboard_ab_type: 'B',
  });
  const known = page.waitForResponse(new RegExp(LEVEL));
  answer();
  await known;
  // The lesson is already visible, so the check below would pass at once. The pause gives a wrong
  // change of screen time to happen.
  await page.waitForTimeout(1000);
  await expect(lesson).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Chạm vào đây để bắt đầu')).toBeVisible();
});

test("a learner who hasn't finished the onboarding is led there first, and can go back", async ({
  page,
  server,
}) => {
  await openForm(page);
  const level = { is_completed_on_board: false, communicate_onboard_ab_type: 'B' };
  await server.answerWith(LEVEL, level);
  await signInAs(page, phone);
  await expect(page.getByText('Chạm vào đây để bắt đầu')).toBeVisible();
  await page.goBack();
  await expect(phoneField(page)).toBeEditable();
});

test("a learner gets to the Learn tab if the server can't say which screen comes next", async ({
  page,
  server,
}) => {
  await openForm(page);
  await server.answer(LEVEL, { httpStatus: 500, body: { status: 500 } });
  await signInAs(page, phone);
  await expect(learnTab(page)).toBeVisible();
});

test('the phone number is shown in groups, and the caret stays where the learner types', async ({
  page,
}) => {
  await openForm(page);
  const field = phoneField(page);
  // Returns the field's text with a bar where the caret is, so one comparison covers both the
  // grouping and the position.
  const caret = () =>
    field.evaluate((input: HTMLInputElement) => {
      const at = input.selectionStart ?? 0;
      return `${input.value.slice(0, at)}|${input.value.slice(at)}`;
    });

  // Each row continues from the one before. Typing 2 after 091 makes ten digits, shown as 0912 345
  // 678. Two presses of Delete then remove only the 3, because one of them is spent on the space.
  // Two presses of Backspace remove only the 2 for the same reason, and the remaining digits are
  // grouped again as 0914 567 8.
  for (const [keys, expected] of [
    ['0 9 1 3 4 5 6 7 8', '0913 456 78|'],
    ['Home ArrowRight ArrowRight ArrowRight 2', '0912| 345 678'],
    ['Delete Delete', '0912 |456 78'],
    ['Backspace Backspace', '091|4 567 8'],
  ] as const) {
    for (const key of keys.split(' ')) await field.press(key);
    expect(await caret()).toBe(expected);
  }
});

test('the link on the sign-in form opens the help page', async ({ page }) => {
  await openForm(page);
  const opening = page.waitForEvent('popup');
  await page.getByText('Yêu cầu hỗ trợ').click();
  await expect((await opening).getByText('Mã xác thực ở đâu?')).toBeVisible();
});
