/** @jest-environment node */
import { ask } from '../../../core/ask';
import { openLearners, type Learners } from '../../../core/learners';
import { minhAn } from '../../../demo/minh-an';
import { lastCode } from './codes';

const phone = '0912345672';
const password = 'bí mật 1';
const SIGN_UP = 'POST /usersv/api/v1/user';
const RESET = 'PUT /usersv/api/v1/user/update-password-with-otp';

let learners: Learners;
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  learners = openLearners(undefined, { demos: [minhAn] });
});
afterEach(() => jest.restoreAllMocks());

/** Sends a request, and returns the reply's body, which contains a status and data of its own. */
const put = async (route: string, body: object) =>
  (await ask(learners, route, undefined, body)).body;

const sendCode = (action: string, to = phone) =>
  put('PUT /usersv/api/v1/user/send-otp-sms', { phone: to.replace(/^0/, '+84'), action });
const verify = (action: string, otp = lastCode(phone, 'phone')) =>
  put('PUT /usersv/api/v1/user/verify-otp-sms', { phone, action, otp });
const signIn = (pass: string, to = phone) => put('POST /auth', { phone: to, password: pass });

async function signUp() {
  await sendCode('SIGN_UP');
  await verify('SIGN_UP');
  return (await put(SIGN_UP, { phone, password })).data as { token: string };
}

it('opens an account for a verified number, and keeps the onboarding answers of the guest on the device', async () => {
  const known = { onboardingAnswers: ['sinh_vien'], onboarding: { flow: 'spoken' as const } };
  Object.assign(learners.guestOn('phone'), known);
  expect(await put(SIGN_UP, { phone, password })).toMatchObject({ status: 133 });
  const { token } = await signUp();
  expect(learners.byToken(token)).toMatchObject({ profile: { phone }, ...known });
  expect(learners.guestOn('phone').onboardingAnswers).toBeUndefined();
  expect(JSON.stringify(learners.all)).not.toContain(password);

  const taken = 'Tài khoản đã tồn tại';
  const path = `GET /usersv/api/v1/user/pre-sign-up?phone=${phone}`;
  expect((await ask(learners, path)).body.message).toContain(taken);
  expect((await sendCode('SIGN_UP')).message).toContain(taken);
});

it('ends the sign-in on the first device when a second one signs in', async () => {
  const { token: first } = await signUp();
  expect((await signIn('sai rồi')).message).toBe('Ôi. Sai thông tin tài khoản rồi bạn ơi 😥');
  expect((await signIn(password, '0999999999')).message).toBe('Số điện thoại chưa được đăng ký');
  const { Authorization: second } = (await signIn(password)).data as { Authorization: string };
  expect((await ask(learners, 'GET /usersv/api/v1/user', first)).httpStatus).toBe(448);
  expect((await ask(learners, 'GET /usersv/api/v1/user', second)).httpStatus).toBe(200);
  await ask(learners, 'POST /usersv/api/v1/logout', second);
  expect((await ask(learners, 'GET /usersv/api/v1/user', second)).httpStatus).toBe(448);
});

it('sets a new password after a code has been verified, once for each code', async () => {
  const demo = '0900000000';
  const reset = (pass: string) => put(RESET, { phone: demo, password: pass });
  await sendCode('FORGOT_PASSWORD', demo);
  expect(await reset('mật khẩu mới')).toMatchObject({ status: 133 });

  await put('PUT /usersv/api/v1/user/send-otp-to-email', { phone: demo });
  const otp = lastCode(demo, 'phone');
  await put('PUT /usersv/api/v1/user/verify-otp-email', { phone: demo, otp });
  expect(await reset('ngắn')).toMatchObject({ status: 100 });
  const { data: token } = await reset('mật khẩu mới');
  expect(learners.byToken(token as string)).toMatchObject({ id: 1 });
  expect(await reset('lần nữa')).toMatchObject({ status: 133 });
  expect(await signIn('mật khẩu mới', demo)).toMatchObject({ status: 200 });
});

it('refuses a code that is wrong, expired, tried too often, or meant for something else', async () => {
  await sendCode('SIGN_UP');
  const right = lastCode(phone, 'phone') ?? '';
  const wrong = right === '000000' ? '000001' : '000000';
  expect(await verify('FORGOT_PASSWORD', right)).not.toMatchObject({ status: 200 });
  for (let tries = 0; tries < 5; tries += 1) await verify('SIGN_UP', wrong);
  expect(await verify('SIGN_UP', right)).not.toMatchObject({ status: 200 });

  await sendCode('SIGN_UP');
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 10 * 60_000);
  expect(await verify('SIGN_UP')).not.toMatchObject({ status: 200 });
});

it('restores a deleted account when its learner signs in within 30 days', async () => {
  const DAY = 24 * 60 * 60 * 1000;
  const { token } = await signUp();
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now');
  const deleted = await ask(learners, 'DELETE /usersv/api/v1/user', token);
  expect(deleted.body.status).toBe(200);

  clock.mockReturnValue(now + 29 * DAY);
  expect(await signIn(password)).toMatchObject({ status: 200 });
  clock.mockReturnValue(now + 100 * DAY);
  expect(await signIn(password)).toMatchObject({ status: 200 });

  await ask(learners, 'DELETE /usersv/api/v1/user', learners.byPhone(phone)!.token);
  clock.mockReturnValue(now + 131 * DAY);
  expect(await signIn(password)).toMatchObject({ status: 447 });
});
