import { settings } from '#/constants/settings';

import { clubEnv } from '../club-env';
import { GlobalVariable } from '../global-variable';
import { api, draft, isUndecided, sendDraft, setForcedSignOut } from './client';
import { loggedRequests } from './request-log';
import { endSession } from './session';

jest.mock('#/constants/settings', () => ({
  settings: {
    API_URL: 'https://api.test',
    API_PRONOUNCE: 'https://speech.test',
    WEBHOOK_ERROR_DEV: 'https://chat.test:5443/hooks/key',
    WEBHOOK_ERROR_PROD: '',
  },
}));
jest.mock('#/platform/device', () => ({ appVersion: '1.2', osName: 'ios', osVersion: '18 b' }));

interface Sent {
  url: string;
  init: { method: string; headers: Record<string, string>; body?: string | FormData };
  answer: (status: number, body?: unknown) => Promise<void>;
  /** Makes the request fail, as when the device is offline. */
  fail: () => void;
}

let sent: Sent[];
const onForcedOut = jest.fn();

const settle = () => new Promise((resolve) => setImmediate(resolve));
const last = () => sent.at(-1)!;

beforeEach(() => {
  sent = [];
  globalThis.fetch = ((url: string, init: Sent['init'] & { signal: AbortSignal }) =>
    new Promise((resolve, reject) => {
      init.signal.addEventListener('abort', () => reject(new Error('aborted')));
      sent.push({
        url,
        init,
        answer: async (status, body) => {
          const text = body === undefined ? '' : JSON.stringify(body);
          const headers = new Headers({ 'Content-Length': String(text.length) });
          resolve({ status, headers, text: async () => text } as Response);
          await settle();
        },
        fail: () => reject(new TypeError('offline')),
      });
    })) as typeof fetch;
  setForcedSignOut(onForcedOut);
  onForcedOut.mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd 1', userId: 7 });
  delete GlobalVariable.app_user_tier;
});

afterEach(() => Promise.all(sent.map(({ answer }) => answer(200))));

const COMMON = 'app_user_id=7&app_device_id=d%201&app_v=1.2&platform=ios-18%20b&app_user_tier=';

describe('sending a request', () => {
  const path = '/learnext/x';
  it.each([
    ['get', 'tok', path, 'https://api.test/kivo/api/v1/learnext/x'],
    ['get', '', path, 'https://api.test/kivo/api/v1/kivo-open/learnext/x'],
    ['authGet', '', path, 'https://api.test/kivo/api/v1/kivo-open/learnext/x'],
    ['authGetLearn', 'tok', path, 'https://api.test/learnext/x'],
    ['getLearn', '', 'learnext/x', 'https://api.test/learnext/x'],
    ['get', 'tok', '/auth', 'https://api.test/auth'],
    ['authGet', 'tok', '/auth', 'https://api.test/kivo/api/v1/auth'],
    ['post', '', '/usersv/api/v1/user', 'https://api.test/usersv/api/v1/user'],
    ['authPut', 'tok', path, 'https://api.test/kivo/api/v1/learnext/x'],
    ['putLearnDevice', '', path, 'https://api.test/learnext/x'],
    ['authPost', 'tok', 'https://speech.test/speech', 'https://speech.test/speech'],
  ] as const)(
    'with api.%s, the token "%s" and the path %s uses the address %s',
    (name, token, asked, address) => {
      GlobalVariable.accessToken = token;
      void api[name](asked);
      expect(last().url).toBe(`${address}?${COMMON}`);
      expect(last().init.headers.Authorization).toBe(token || undefined);
    },
  );

  it('appends the common fields, and then the parameters, to the query of the path', () => {
    void api.get('/a?v=3', { word: 'cá & rau', page: 0, none: undefined, flag: false });
    expect(last().url).toBe(
      `https://api.test/kivo/api/v1/a?v=3&${COMMON}&word=c%C3%A1%20%26%20rau&page=0&flag=false`,
    );
  });

  it("gives a foreign host neither the token nor the learner's id", () => {
    void api.authPostLearn('https://files.test/a.mp3', { a: 1 }, 'other');
    expect(last().url).toBe('https://files.test/a.mp3');
    expect(last().init.headers.Authorization).toBeUndefined();
    expect(last().init.body).toBe('{"a":1}');
    void api.get('https://files.test/words');
    expect(last().init.headers).toEqual({ Accept: 'application/json' });
  });

  it("gives the webhook for error reports the learner's id, but not the token", () => {
    void api.post(settings.WEBHOOK_ERROR_DEV, { text: 'x' });
    expect(last().init.headers.Authorization).toBeUndefined();
    expect(JSON.parse(last().init.body as string)).toMatchObject({ text: 'x', app_user_id: 7 });
  });
});

describe('the content of a request', () => {
  const common = { app_user_id: 7, app_device_id: 'd 1', app_v: '1.2' };

  it.each([
    ['a record', { a: 1, app_v: 'old' }],
    ['the text of a record', '{"a":1,"app_v":"old"}'],
  ])('includes the common fields if the body is %s', (_, body) => {
    void api.authPost('/a', body);
    expect(JSON.parse(last().init.body as string)).toEqual({ a: 1, ...common });
  });

  it("doesn't include the common fields if the body is any other text, or is sent by postLearn", () => {
    void api.authPost('/a', 'plain');
    expect(last().init.body).toBe('plain');
    void api.postLearn('/a', { a: 1 });
    expect(last().init.body).toBe('{"a":1}');
  });

  it('includes the common fields of a form only once, even if the form is sent again', () => {
    const form = new FormData();
    form.append('file', 'x');
    GlobalVariable.app_user_tier = 'PRO';
    void api.authPostLearn('/a', form);
    void api.authPostLearn('/a', form);
    const parts: unknown[] = [];
    (last().init.body as FormData).forEach((value, name) => parts.push([name, value]));
    expect(parts).toEqual([
      ['file', 'x'],
      ['app_user_id', '7'],
      ['app_device_id', 'd 1'],
      ['app_v', '1.2'],
      ['app_user_tier', 'PRO'],
      ['platform', 'ios-18 b'],
    ]);
    expect(last().init.headers['Content-Type']).toBeUndefined();
  });

  it("includes a token that is given for one request, and the learner's token afterwards", () => {
    void api.authPostLearn('/a', {}, 'fresh');
    expect(last().init.headers.Authorization).toBe('fresh');
    void api.authPostLearn('/a');
    expect(last().init.headers.Authorization).toBe('tok');
  });

  it('includes the parameters of a deletion both in the query and in the body', () => {
    void api.authDeleteLearn('/a', { device_token: 'p' });
    expect(last().url).toContain(`${COMMON}&device_token=p`);
    expect(JSON.parse(last().init.body as string)).toEqual({ device_token: 'p', ...common });
  });
});

describe('the outcome of a request', () => {
  const url = `/a?${COMMON}`;

  it.each([
    [200, { status: 429, data: 1 }, { status: 429, data: 1, url }],
    [201, undefined, { url }],
    [200, ['no record'], { url }],
  ])('is a reply for HTTP %i with %j', async (status, body, expected) => {
    const reply = api.get('/a');
    await last().answer(status, body);
    await expect(reply).resolves.toEqual(expected);
  });

  it.each([
    [
      500,
      { status: 500, message: 'm' },
      { status: 500, message: 'm', url, problem: 'SERVER_ERROR' },
    ],
    [503, undefined, { url, problem: 'SERVER_AWAY' }],
    [404, undefined, { url, problem: 'CLIENT_ERROR' }],
    [401, { message: 'm' }, expect.objectContaining({ status: 401, data: { message: 'm' } })],
  ])('is a failure for HTTP %i with %j', async (status, body, expected) => {
    const reply = api.get('/a');
    const failure = expect(reply).rejects.toEqual(expected);
    await last().answer(status, body);
    await failure;
    expect(onForcedOut).not.toHaveBeenCalled();
  });

  it('is the raw reply if the caller wants it', async () => {
    const reply = api.get('/a', {}, true);
    await last().answer(200);
    await expect(reply).resolves.toMatchObject({ status: 200, headers: { 'content-length': '0' } });
  });

  it('differs between a lost connection and a reply that takes too long', async () => {
    const offline = expect(api.get('/a')).rejects.toEqual({ url, problem: 'NETWORK_ERROR' });
    last().fail();
    await offline;

    jest.useFakeTimers();
    const late = jest.fn();
    const slow = jest.fn();
    void api.get('/a').catch(late);
    void api.post('/speech/api/v1/check/kivo-open/asr_vi').catch(slow);
    await jest.advanceTimersByTimeAsync(29_999);
    expect(late).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(late).toHaveBeenCalledWith({ url, problem: 'TIMEOUT_ERROR' });
    expect(slow).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(30_000);
    expect(slow).toHaveBeenCalled();
    jest.useRealTimers();
  });
});

describe('a sign-in that the server has ended', () => {
  const body = { status: 448, message: 'Thiết bị lạ' };

  it('signs the learner out only once, and rejects the waiting requests after that', async () => {
    let finish = () => {};
    onForcedOut.mockImplementation(() =>
      endSession(async () => {
        await new Promise<void>((resolve) => {
          finish = resolve;
        });
        delete GlobalVariable.accessToken;
      }),
    );
    const told = jest.fn();
    const replies = ['/a', '/b', '/c'].map((path) => api.get(path).catch(told));
    const [first, second, third] = sent;
    await first!.answer(448, body);
    await second!.answer(449, body);
    replies.push(api.get('/meanwhile').catch(told));
    await last().answer(448, body);
    expect(onForcedOut.mock.calls).toEqual([['Thiết bị lạ']]);
    expect(told).not.toHaveBeenCalled();

    finish();
    await third!.answer(200, { status: 200, data: 'of the former learner' });
    await Promise.all(replies);
    expect(told).toHaveBeenCalledWith({ ...body, url: `/a?${COMMON}` });
    expect(told).toHaveBeenCalledWith({ ...body, url: `/b?${COMMON}`, problem: 'SESSION_ENDED' });
    expect(told).toHaveBeenCalledWith({ url: `/c?${COMMON}`, problem: 'SESSION_ENDED' });
    expect(told).toHaveBeenCalledTimes(4);
  });

  it.each([
    ['a reply about an older token', 'old', 'new'],
    ['a reply to a guest who has signed in since', undefined, 'new'],
  ])("doesn't sign the learner out because of %s", async (_, before, now) => {
    GlobalVariable.accessToken = before;
    const late = api.get('/a');
    const fine = api.get('/b');
    const failure = expect(late).rejects.toMatchObject({ status: 448 });
    GlobalVariable.accessToken = now;
    await sent[0]!.answer(448, body);
    await failure;
    expect(onForcedOut).not.toHaveBeenCalled();
    await sent[1]!.answer(200, { status: 200 });
    await expect(fine).resolves.toMatchObject({ status: 200 });
  });
});

describe('a request that has failed', () => {
  const mayBeRepeated = async (reply: Promise<unknown>) =>
    isUndecided((await reply.catch((error: object) => error)) as object);

  it('may be sent again, unless the server has refused it', async () => {
    const answers = [];
    for (const status of [503, 500, 449, 401, 404]) {
      const answer = mayBeRepeated(api.authPostLearn('/a'));
      await last().answer(status);
      answers.push(await answer);
    }
    expect(answers).toEqual([true, true, true, true, false]);
  });

  it("can't be sent again if the server accepted it during a sign-out", async () => {
    const answers = [mayBeRepeated(api.post('/a')), mayBeRepeated(api.post('/b'))];
    await endSession(async () => {});
    await sent[0]!.answer(200, { status: 200 });
    await sent[1]!.answer(503);
    expect(await Promise.all(answers)).toEqual([false, true]);
  });
});

it('sends a draft later, with the token of that time, and takes its reply even after a sign-out', async () => {
  const known = sent.length;
  const drafted = draft(() => api.authPostLearn('/a', { step: 1 }, 'fresh'));
  expect(sent).toHaveLength(known);
  GlobalVariable.accessToken = 'new';
  const reply = sendDraft(JSON.parse(JSON.stringify(drafted)));
  expect(last().init).toMatchObject({ method: 'POST', headers: { Authorization: 'new' } });
  expect(JSON.parse(last().init.body as string)).toMatchObject({ step: 1, app_user_id: 7 });
  await endSession(async () => {});
  await last().answer(200, { status: 200 });
  expect(await reply).toMatchObject({ status: 200 });
});

describe('a request to the speaking club', () => {
  beforeEach(() => {
    clubEnv.globalVariant = { accessToken: 'tok', app_v: '2.1' };
  });

  it.each([
    ["the learner's token as a bearer token", 'tok', undefined, 'Bearer tok'],
    ["a room's pass instead of the learner's token", 'tok', 'pass', 'pass'],
    ['no token for a guest', undefined, undefined, undefined],
  ])('carries %s', (_, accessToken, pass, sentToken) => {
    Object.assign(clubEnv.globalVariant!, { accessToken });
    void api.club.get('club/rooms', { version: 'v2', user_id: undefined }, pass);
    expect(last().url).toBe('https://api.test/club/rooms?version=v2&app_v=2.1');
    expect(last().init.headers.Authorization).toBe(sentToken);
  });

  it("gets no common field but the app's version, even in a form", () => {
    void api.club.post('club/auth', { room: 'r' });
    expect(last().init.body).toBe('{"room":"r","app_v":"2.1"}');
    const form = new FormData();
    form.set('file', 'x');
    void api.club.post('issue', form);
    expect([...(last().init.body as FormData).entries()]).toEqual([
      ['file', 'x'],
      ['app_v', '2.1'],
    ]);
    expect(last().init.headers['Content-Type']).toBeUndefined();
  });

  it('never signs the learner out', async () => {
    const reply = expect(api.club.get('club/user')).rejects.toMatchObject({ status: 449 });
    await last().answer(449, { status: 449 });
    await reply;
    expect(onForcedOut).not.toHaveBeenCalled();
  });
});

it('logs requests for the debug screen without tokens, passwords and codes', async () => {
  loggedRequests.length = 0;
  const login = api.post('/auth', {
    phone: '09',
    password: 'pw-1',
    device: { device_token: 'dt-1' },
  });
  await last().answer(200, { status: 200, data: { Authorization: 'new-1', name: 'An' } });
  const reset = api.authPutLearn('/reset', { otp: 123456, re_password: 'pw-2' });
  await last().answer(200, { status: 200, data: 'new-2' });
  void api.post(settings.WEBHOOK_ERROR_DEV, { text: 'x' });
  await Promise.all([login, reset]);

  const log = JSON.stringify(loggedRequests);
  expect(log).not.toMatch(/tok"|pw-|dt-1|new-|123456|hooks\/key/);
  expect(loggedRequests[0]).toMatchObject({
    method: 'POST',
    path: 'https://api.test/auth',
    status: 200,
    duration: expect.any(Number),
    body: { phone: '09' },
    reply: { data: { name: 'An' } },
  });
});
