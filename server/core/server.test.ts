/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import defaults from '../../src/constants/setting-defaults.json';
import type { LevelListResponse } from '../../src/features/course/learn-feed/store/road';
import { decrypt } from '../../src/utils/decrypt';
import { lastCode } from '../features/account/accounts/codes';
import { ask } from './ask';
import { openLearners, type Learners } from './learners';

const folder = mkdtempSync(join(tmpdir(), 'learners-'));
const file = join(folder, 'learners.json');
afterAll(() => rmSync(folder, { recursive: true }));

it.each([
  ['a learner', 'GET /usersv/api/v1/user', 'demo', 200],
  ['a guest', 'GET /kivo/api/v1/kivo-open/learnfeed/level', undefined, 200],
  ['a guest, by way of another family', 'GET /learnext/api/v1/kivo-open/issue', undefined, 200],
  [
    'a guest, below the default family',
    'GET /kivo/api/v1/kivo-open/learnext/api/v1/recommend-rating',
    undefined,
    200,
  ],
  ['a guest where an account is needed', 'GET /kivo/api/v1/learnfeed/level', undefined, 401],
  ['a token that is no longer held', 'GET /usersv/api/v1/user', 'old', 448],
  ['an unknown path', 'GET /usersv/api/v1/nothing', 'demo', 404],
])('answers %s', async (_, route, token, status) => {
  const reply = await ask(openLearners(), route, token);
  expect(reply.httpStatus).toBe(status);
  expect(reply.body.status).toBe(status);
});

it('remembers learners and guests after a restart', async () => {
  const before = openLearners(file);
  await ask(before, 'PUT /usersv/api/v1/user', 'demo', { username: 'Lan' });
  await ask(before, 'POST /kivo/api/v2/kivo-open/onboarding', undefined, {
    onboarding_answers: [{ type: 'AGE', answer: 'sinh_vien' }],
  });
  before.save();

  const after = openLearners(file);
  expect((await ask(after, 'GET /usersv/api/v1/user', 'demo')).body.data).toMatchObject({
    id: 1,
    username: 'Lan',
  });
  expect(after.guestOn('phone').onboardingAnswers).toHaveLength(1);

  writeFileSync(file, '[{');
  expect(() => openLearners(file)).toThrow('Delete it to start afresh');
});

it('scrambles a looked-up word so that the app can read it', async () => {
  const path = 'GET /learnext/api/v1/dictionary?encrypt=true&word=Coffee,';
  const { body } = await ask(openLearners(), path, 'demo');
  expect(decrypt(defaults.KEY_XOR_ENCODE, body.data as string)).toEqual([
    expect.objectContaining({ word: 'coffee', pronunciation: '/ˈkɒfi/' }),
  ]);
});

describe('accounts', () => {
  const phone = '0912345672';
  const password = 'bí mật 1';
  const SIGN_UP = 'POST /usersv/api/v1/user';
  const RESET = 'PUT /usersv/api/v1/user/update-password-with-otp';

  let learners: Learners;
  beforeEach(() => {
    jest.spyOn(console, 'log').mockImplementation();
    learners = openLearners();
  });
  afterEach(() => jest.restoreAllMocks());

  /** The reply's own status and data. */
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

  it('opens one for a verified number, and the guest on the device keeps what was learnt', async () => {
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

  it('sets a password anew with a code by SMS or by e-mail, once for each code', async () => {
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

  it('takes no code that is wrong, worn out, old, or meant for something else', async () => {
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

  it('gives a deleted account back to whoever returns within 30 days', async () => {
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

  it('adds the other demo accounts to a file from before it, and leaves the first alone', async () => {
    const first = {
      id: 1,
      profile: { username: 'Minh An', phone: '0900000000' },
      progress: { missions: { 101: 2 }, lessons: [] },
    };
    const guest = { id: 2, deviceId: 'phone', profile: { username: 'Bạn' } };
    writeFileSync(file, JSON.stringify([first, guest]));
    learners = openLearners(file);
    learners.save();
    learners = openLearners(file);
    expect(learners.all).toHaveLength(4);
    expect(learners.all).toMatchObject([first, guest, { id: 3 }, { id: 4 }]);

    for (const [demo, groups] of Object.entries({
      '0900000000': { retention_ab_type: 'A' },
      '0900000002': { retention_ab_type: 'B', course_combo_ab_type: 'A' },
      '0900000003': { retention_ab_type: 'A' },
    })) {
      const { Authorization } = (await signIn('lumora', demo)).data as { Authorization: string };
      const path = 'GET /kivo/api/v1/learnfeed/level';
      const { retention_ab_type, course_combo_ab_type } = (await ask(learners, path, Authorization))
        .body.data as LevelListResponse;
      expect({ retention_ab_type, course_combo_ab_type }).toEqual(groups);
    }
  });
});
