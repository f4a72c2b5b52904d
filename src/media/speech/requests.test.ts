import { popupMotivationRef, registerRef, toastRef } from '#/components/overlay-refs';
import { POPUP_TYPE } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import { GlobalVariable } from '#/services/global-variable';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { scramble } from '../../../server/core/scramble';
import { noteTake } from '../microphone/unheard';
import {
  checkSpeak,
  getTextAnswer,
  reflexChatAudio,
  speechToText,
  speechToTextVi,
} from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('../microphone/unheard', () => ({ noteTake: jest.fn() }));
jest.mock('#/constants/settings', () => {
  const { settings } = jest.requireActual('#/constants/settings');
  return {
    settings: { ...settings, API_URL: 'https://api.test', API_PRONOUNCE: 'https://score.test' },
  };
});

const reply = (data: unknown, status = 200): RawReply => ({
  status,
  data,
  headers: {},
  problem: status < 300 ? undefined : 'SERVER_ERROR',
});
const scrambled = (record: unknown, status?: number) =>
  reply({ status: 200, data: scramble(settings.KEY_XOR_ENCODE, record) }, status);

/** Sets the reply to the next request. All others succeed. */
const serve = (answer: RawReply) => jest.mocked(transmit).mockResolvedValueOnce(answer);

const sent = () =>
  jest.mocked(transmit).mock.calls.map(([{ method, url, body }]) => {
    const { origin, pathname } = new URL(url);
    return { what: `${method} ${origin}${pathname}`, body };
  });

/** The messages and popups that the learner sees. */
const seen: string[] = [];
const see =
  (name: string) =>
  (...details: unknown[]) =>
    void seen.push(`${name} ${JSON.stringify(details)}`);

beforeAll(async () => {
  toastRef({ onShow: (options) => see('toast')(options?.title, options?.time) });
  registerRef({ onShow: see('register'), onShowTitle: see('register') } as never);
  popupMotivationRef({ onShow: see('motivation'), setData: () => {} });
  await startStore([{ slices: flagSlices }]);
});

beforeEach(() => {
  seen.length = 0;
  jest.mocked(transmit).mockReset();
  jest.mocked(transmit).mockResolvedValue(reply({ status: 200 }));
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

const texts = { title: 'Hết lượt', description: 'Mai nói tiếp nhé', button: 'Vâng' };
const usedUp = (popup_type: string) => ({ status: 429, data: { popup_type, data: texts } });
const SIGN_UP = 'register ["Hết lượt","Mai nói tiếp nhé"]';
const MOTIVATION = `motivation [${JSON.stringify(texts)}]`;

describe('a pronunciation check', () => {
  const check = () => ask(checkSpeak, new FormData());

  it('returns the unscrambled score, and reports it to the server once', async () => {
    const record = { success: true, total_score: 0.82, text_refs: 'Hello', result: [] };
    serve(scrambled(record));
    await expect(check()).resolves.toEqual(record);

    const [asked, report, ...more] = sent();
    expect(asked?.what).toBe('POST https://score.test/speech');
    expect(report?.what).toBe('POST https://api.test/kivo/api/v1/pronounce');
    const { text, response_speech } = JSON.parse(report?.body as string);
    expect({ text, ...JSON.parse(response_speech) }).toEqual({ text: 'Hello', ...record });
    expect(more).toEqual([]);
  });

  it('returns the record without its nulls, but reports it unchanged', async () => {
    const record = { success: true, total_score: null, result: [{ letters: null }, null] };
    serve(scrambled(record));
    await expect(check()).resolves.toStrictEqual({ success: true, result: [{}] });
    expect(JSON.parse(JSON.parse(sent()[1]?.body as string).response_speech)).toEqual(record);
  });

  it("uses the guests' endpoints without a token", async () => {
    GlobalVariable.accessToken = undefined;
    serve(scrambled({ success: false }));
    await check();
    const [asked, report] = sent();
    expect(asked?.what).toBe('POST https://score.test/kivo-open/speech');
    expect(report?.what).toBe('POST https://api.test/kivo/api/v1/kivo-open/pronounce');
    expect(JSON.parse(report?.body as string)).toMatchObject({ text: '', device_id: 'd1' });
  });

  it.each([
    ['inside a success', 200, POPUP_TYPE.SIGN_UP, SIGN_UP],
    ['inside a success', 200, POPUP_TYPE.MOTIVATE, MOTIVATION],
    ['as an error', 429, POPUP_TYPE.SIGN_UP, SIGN_UP],
  ])(
    "tells the learner that today's checks are used up when the reply says so %s (%s, %s)",
    async (_, status, popup, shown) => {
      const record = usedUp(popup);
      serve(scrambled(record, status));
      await expect(check()).rejects.toMatchObject({ ...record, response: record });
      expect(seen).toEqual([shown]);
    },
  );

  it.each([
    [
      'an error with a text',
      scrambled({ status: 500, message: 'Hỏng' }, 500),
      'toast ["Hỏng",3000]',
    ],
    ['an error without data', reply({ status: 500, data: null }, 500), 'toast [null,3000]'],
    ['a refused token', reply({ message: 'Who?' }, 401), 'toast [null,3000]'],
    ['an unreadable success', reply({ status: 200, data: {} }), 'toast [null,3000]'],
    ['a success without a record', reply({ status: 200, data: null }), 'toast [null,3000]'],
    ['no connection', { data: null, headers: {}, problem: 'NETWORK_ERROR' }, 'toast [null,3000]'],
  ] satisfies [string, RawReply, string][])(
    'reports one failure and shows one toast for %s, and can check again',
    async (_, answer, toast) => {
      serve(answer);
      await expect(check()).rejects.not.toHaveProperty('status', 429);
      expect(seen).toEqual([toast]);
      expect(sent()).toHaveLength(1);

      serve(scrambled({ success: true, total_score: 0.5 }));
      await expect(check()).resolves.toMatchObject({ total_score: 0.5 });
    },
  );
});

it.each([
  ['a check', checkSpeak, scrambled(usedUp(POPUP_TYPE.MOTIVATE))],
  ['a check', checkSpeak, reply({ status: 500 }, 500)],
  ['a transcript', speechToText, reply({ status: 500 }, 500)],
])('shows nothing when %s fails after its screen has closed', async (_, creator, answer) => {
  serve(answer);
  const onFail = jest.fn();
  store.dispatch(
    creator({ data: new FormData(), onFail, requester: { current: { isMounted: false } } }),
  );
  await new Promise((resolve) => setImmediate(resolve));
  expect(onFail).toHaveBeenCalled();
  expect(seen).toEqual([]);
});

describe('speech to text', () => {
  const transcript = { audio_url: 'https://a.test/1.wav', audio_script: 'Xin chào' };

  it.each([
    [speechToText, 'tok', '/speech/api/v1/check/asr_en'],
    [speechToTextVi, 'tok', '/speech/api/v1/check/asr_vi'],
    [speechToText, undefined, '/speech/api/v1/check/kivo-open/asr_en'],
    [speechToTextVi, undefined, '/speech/api/v1/check/kivo-open/asr_vi'],
  ])('sends %s with the token %s to %s', async (creator, accessToken, path) => {
    GlobalVariable.accessToken = accessToken;
    serve(reply({ status: 200, data: transcript }));
    await expect(ask(creator, new FormData())).resolves.toEqual(transcript);
    expect(sent()[0]?.what).toBe(`POST https://api.test${path}`);
  });

  it.each([
    ["that a guest's checks are used up", usedUp(POPUP_TYPE.SIGN_UP), SIGN_UP],
    ["that today's checks are used up", usedUp(POPUP_TYPE.MOTIVATE), MOTIVATION],
    ["that today's checks are used up (without texts)", { status: 429 }, 'motivation [null]'],
    [
      "that today's checks are used up (with empty data)",
      { status: 429, data: null },
      'motivation [null]',
    ],
    ['another refusal', { status: 500, message: 'Hỏng' }, 'toast ["Hỏng",3000]'],
  ])('calls `onFail`, and then shows the learner %s', async (_, body, shown) => {
    serve(reply(body));
    const onFail = jest.fn(see('failed'));
    store.dispatch(speechToText({ data: new FormData(), onFail }));
    await new Promise((resolve) => setImmediate(resolve));
    expect(onFail).toHaveBeenCalledWith(expect.objectContaining({ status: body.status }));
    expect(seen.slice(1)).toEqual([shown]);
  });

  it('returns an empty text when the server has heard no words', async () => {
    serve(reply({ status: 200, data: { audio_url: 'a.wav', audio_script: null } }));
    const heard = { audio_url: 'a.wav', audio_script: '' };
    await expect(ask(speechToText, new FormData())).resolves.toEqual(heard);
  });

  it('fails and shows an error when the reply is empty', async () => {
    serve(reply({ status: 200 }));
    await expect(ask(speechToTextVi, new FormData())).rejects.toBeDefined();
    expect(seen).toHaveLength(1);
  });
});

it("passes on the tutor's replies, even refusals, and shows nothing", async () => {
  serve(reply({ status: 201, message: 'Chưa nghe rõ' }));
  const answer = await ask(getTextAnswer, new FormData());
  expect(answer).toMatchObject({ status: 201, message: 'Chưa nghe rõ' });

  serve(reply(null));
  await expect(ask(reflexChatAudio, new FormData())).rejects.toBeDefined();
  expect(sent().map(({ what }) => what.split('/v1/')[1])).toEqual([
    'communicate/practice/speak/text_answer',
    'communicate/practice_reflex/chat_audio',
  ]);
  expect(seen).toEqual([]);
});

describe.each([
  ['a transcript', () => ask(getTextAnswer, new FormData()), (words: string) => words],
  ['a turn', () => ask(reflexChatAudio, new FormData()), (content: string) => ({ content })],
])('%s of an answer to the tutor', (_, send: () => Promise<unknown>, toData) => {
  it.each<[string, RawReply, boolean]>([
    ['words', reply({ status: 200, data: toData('Tea') }), true],
    ['silence', reply({ status: 200, data: toData(' ') }), false],
    ['a success without data', reply({ status: 200 }), false],
    ['a refusal', reply({ status: 201, data: toData('Tea') }), false],
    ['an empty reply', reply(null), false],
    ['an error', reply({ status: 429 }, 429), false],
    ['no connection', { data: null, headers: {}, problem: 'NETWORK_ERROR' }, false],
  ])('calls `noteTake` once after %s', async (__, answer, isHeard) => {
    jest.mocked(noteTake).mockClear();
    serve(answer);
    await send().catch(() => {});
    expect(jest.mocked(noteTake).mock.calls).toEqual([[isHeard]]);
  });
});
