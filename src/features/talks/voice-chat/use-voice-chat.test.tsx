/*
 * Runs the voice chat hook with the real store and HTTP client, and replaces only the edges, such
 * as the transport, tracking and adding a file to a form. Each test sets the replies it needs in
 * `replies`, builds a chat with `start`, opens it and sends turns. It then compares the requests
 * that went out with the rows and flags of the chat. Most waiting is done by `settle` on the real
 * clock, while the tests of slow voice files use a fake clock and `pass`.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import {
  requestDetailTopicFreeTalk,
  sendChatAudio,
  sendChatFreeTalk,
  sendChatSuggest,
} from '#/features/talks/ai-tutor/talks/requests';
import { noteTake, noteUnanswered } from '#/media/microphone/unheard';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { trackingError } from '#/services/tracking';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import { aiRequest } from './ai-request';
import type { ChatAudioResult, TypedTurn } from './records';
import type { VoiceChatOptions } from './types';
import { NOT_HEARD, useVoiceChat } from './use-voice-chat';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/tracking');
jest.mock('#/media/microphone/unheard');
// Adds a text in place of a file, so that a test can read the path and the name from the form. The
// path `gone.wav` stands for a file that no longer exists.
jest.mock('#/platform/files/form-file', () => ({
  addFile: async (form: FormData, field: string, { uri, name }: Record<string, string>) => {
    if (uri === 'gone.wav') throw new Error('No such file');
    form.append(field, `${uri} as ${name}`);
  },
}));

const sendTyped = aiRequest('SEND_TYPED', {
  send: (turn: TypedTurn) => api.post<ChatAudioResult>('typed', turn),
});

const voice = 'https://media.test/hi.mp3';
/**
 * Already has a query, so the version has to be added with `&` instead of `?`.
 */
const signedVoice = `${voice}?key=1`;
/**
 * The first hint is requested with id 6.
 */
const opening = {
  conversation_id: 5,
  messages: [{ content: 'Hi', audio: voice }],
  bot_suggest_message_id: 6,
};
/**
 * Each id has its own use: 7 requests the tutor's answer, 8 requests the next hint, and 9 marks
 * the learner's row.
 */
const turn = {
  content: 'i like tea',
  user_message_id: 9,
  group_bot_message_id: 7,
  bot_suggest_message_id: 8,
};

/** The server's replies, keyed by the last part of the path. Other paths get an empty success. */
let replies: Record<string, object | undefined>;

const answer = ({ url }: { url: string }): RawReply => {
  // For example, a URL whose path ends in `/chat_audio` gets `replies.chat_audio`. A voice file
  // such as `hi.mp3` has no entry, so it succeeds with status 200.
  const path = new URL(url).pathname.split('/').at(-1)!;
  const body = { status: 200, ...replies[path] };
  // Only a status from 500 up becomes a failed HTTP reply. A 201 or 429 arrives as HTTP 200, with
  // that number in the body, so the chat has to look there.
  const isFailure = Number(body.status) >= 500;
  return {
    status: isFailure ? 500 : 200,
    data: body,
    headers: {},
    problem: isFailure ? 'SERVER_ERROR' : undefined,
  };
};

// Started once, so the tests here share one store.
beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  GlobalVariable.accessToken = 'token';
  jest.mocked(trackingError).mockReset();
  jest.mocked(noteTake).mockReset();
  jest.mocked(noteUnanswered).mockReset();
  // The reset also removes an implementation that a test has put in place of this one.
  jest
    .mocked(transmit)
    .mockReset()
    .mockImplementation(async (request) => answer(request));
  replies = {
    ai_conversation: { data: opening },
    chat_audio: { data: turn },
    chat: { data: { messages: [{ content: 'Good', audio: signedVoice }] } },
    suggest: { data: { content: 'I like milk' } },
  };
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>{children}</Provider>
);
/**
 * Gives chained requests 20 ms of real time to finish inside `act`. Under fake timers this promise
 * would wait for the clock to be moved, which is why those tests use `pass`.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

/**
 * Builds a chat with default settings. The options are merged only at the top level, so a test
 * that passes `settings` replaces them all and has to give a full set.
 */
function start(options?: Partial<VoiceChatOptions>) {
  const left = { onOpeningFailed: jest.fn(), onRefused: jest.fn() };
  const { result } = renderHook(
    () =>
      useVoiceChat({
        settings: {
          freesMicAt: 'lastMessage',
          finishesAfter: 0,
          nextHint: 'afterAnswer',
          refusedAnswer: 'leave',
        },
        requests: {
          open: (payload) => requestDetailTopicFreeTalk({ ...payload, data: { id: 3 } }),
          upload: sendChatAudio,
          write: sendTyped,
          answer: sendChatFreeTalk,
          hint: sendChatSuggest,
        },
        phrases: [{ type: 'WHISPER', text: ['Mạng yếu quá'] }],
        topicId: 3,
        isHintedAtOnce: true,
        ...left,
        ...options,
      }),
    { wrapper },
  );
  const open = async () => {
    act(() => result.current.open());
    await settle();
  };
  const say = async (uri = 'take.wav') => {
    act(() => result.current.sendTake(uri));
    await settle();
  };
  // `chat` is a function because `result.current` changes with each render. A stored value would
  // show an old state.
  return { ...left, open, say, chat: () => result.current };
}

/**
 * Reduces each request to the end of its path and its message id. Ids in a query are strings,
 * hence '7' below and not 7.
 */
const requests = () => sent().map(({ what, query }) => [what.split('/').at(-1), query.message_id]);

it('sends a turn with its ids, and requests the answer and the next hint', async () => {
  const { open, say, chat } = start();
  await open();
  expect(chat()).toMatchObject({ conversationId: 5, isBusy: false, hint: { isShown: false } });
  act(() => chat().endVoice(chat().voice.play));

  await say();
  // The order is part of the check: the upload's reply holds the ids 7 and 8, so the answer and
  // the next hint can only be requested after it.
  expect(requests()).toEqual([
    ['ai_conversation', undefined],
    ['hi.mp3', undefined],
    ['suggest', '6'],
    ['chat_audio', undefined],
    ['chat', '7'],
    ['hi.mp3', undefined],
    ['suggest', '8'],
  ]);
  // The gaps skip the opening, the first hint and the request for the answer. What remains are the
  // two voice files and the upload.
  const [, first, , upload, , second] = jest.mocked(transmit).mock.calls.map(([call]) => call);
  expect([first!.url, second!.url]).toEqual([
    expect.stringMatching(/hi\.mp3\?v=\d+$/),
    expect.stringMatching(/hi\.mp3\?key=1&v=\d+$/),
  ]);
  // The access token is set, yet the request for a voice file carries no headers.
  expect(first!.headers).toEqual({});
  // The chat plays the address with the version, exactly as it was requested, and not the one from
  // the reply.
  expect(chat().voice.audio).toBe(second!.url);

  const form = Object.fromEntries(upload!.body as never) as Record<string, string>;
  expect(form.audio_file).toBe('take.wav as rerezoza.wav');
  expect(JSON.parse(form.conversation_message!)).toEqual({
    conversation_id: 5,
    ai_lumora_topic_id: 3,
    app_v: GlobalVariable.appVersion,
  });
  // The newest row comes first, so the tutor's answer has index 0 and the learner's turn index 1.
  expect(chat().rows[1]).toMatchObject({
    title: 'i like tea',
    isUser: true,
    message_id: 9,
    conversation_id: 5,
    ai_lumora_topic_id: 3,
  });
});

describe('a voice file whose server', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  /** Advances the clock in small steps, because the chat has to render before it starts its next timer. */
  async function pass(ms: number) {
    // `pass(500)`, for example, makes ten steps of 50 ms and renders after each.
    for (let past = 0; past < ms; past += 50) await act(() => jest.advanceTimersByTimeAsync(50));
  }

  it("has sent no address doesn't hold up its message for good", async () => {
    // The audio is a number here instead of an address. The message still has to appear within 11
    // seconds.
    replies.ai_conversation = { data: { ...opening, messages: [{ content: 'Hi', audio: 7 }] } };
    const { chat } = start();
    act(() => chat().open());
    await pass(11_000);
    expect(chat().rows[0]).toMatchObject({ title: 'Hi' });
  });

  const unanswered = { data: null, headers: {} };
  // The columns are the name, how long the message is held back, how long each try takes, the
  // reply to a failed try, and the address that is played in the end. Where that is undefined, the
  // message appears without a voice.
  it.each<[string, number, number, RawReply, string | undefined]>([
    ['never answers', 10_000, Infinity, unanswered, undefined],
    ['drops each connection', 10_000, 4000, { ...unanswered, problem: 'NETWORK_ERROR' }, undefined],
    [
      'answers 404 four times',
      12_500,
      500,
      { ...unanswered, status: 404, problem: 'CLIENT_ERROR' },
      expect.stringContaining(voice),
    ],
  ])('%s is awaited for %i ms', async (_, wait, after, missing, heard) => {
    let tries = 0;
    jest.mocked(transmit).mockImplementation(async (request) => {
      if (!request.url.startsWith(voice)) return answer(request);
      tries += 1;
      // With `Infinity`, no timer is set, so the promise never resolves and the request stays
      // open.
      await new Promise((resolve) => after < Infinity && setTimeout(resolve, after));
      // Tries 1 to 4 get the failure, and the fifth succeeds. In the 404 case, five tries of 500
      // ms take 2,500 ms, so about 10,000 of the 12,500 ms pass between them.
      return tries < 5 ? missing : answer(request);
    });
    const { chat } = start();
    act(() => chat().open());
    // Looks 500 ms before and 500 ms after the expected moment. At 10,000 ms, the message has to
    // be pending at 9,500 and shown at 10,500.
    await pass(wait - 500);
    expect(chat().rows[0]).toMatchObject({ isTyping: true });
    await pass(1000);
    expect(chat().rows[0]).toMatchObject({ title: 'Hi' });
    expect(chat().voice.audio).toEqual(heard);
  });
});

// A 201 counts as a refusal and passes on its message. A 429 is a failure even though it brings a
// complete opening, and so is a success without data.
it.each([
  [{ status: 201, message: 'Hết lượt' }, [['Hết lượt']], 0],
  [{ status: 429, data: opening }, [], 1],
  [{ status: 500 }, [], 1],
  [{}, [], 1],
])("doesn't open if the server answers with %j", async (reply, refusals, failures) => {
  replies.ai_conversation = reply;
  const { open, chat, onRefused, onOpeningFailed } = start();
  await open();
  expect(onRefused.mock.calls).toEqual(refusals);
  expect(onOpeningFailed).toHaveBeenCalledTimes(failures);
  // The chat stays busy, since it has never opened.
  expect(chat().isBusy).toBe(true);
});

// A failed upload shows the phrase from the options. If the server heard nothing, its own message
// is shown, or a default one if it sent none. A failed or empty answer gets a general error, and
// so does a message without content.
it.each([
  ['chat_audio', { status: 500 }, 'Mạng yếu quá'],
  ['chat_audio', { data: { content: '' }, message: 'Nói to lên nha' }, 'Nói to lên nha'],
  ['chat_audio', {}, 'Mình nghe hông kịp, bạn nói chậm lại xíu giúp mình nha 🙁'],
  ['chat', { status: 429 }, 'Đã có lỗi xảy ra, bạn thử lại sau nha!'],
  ['chat', {}, 'Đã có lỗi xảy ra, bạn thử lại sau nha!'],
  ['chat', { data: { messages: [{}] } }, 'Đã có lỗi xảy ra, bạn thử lại sau nha!'],
])('when %s replies %j, shows "%s" as a message of the tutor', async (path, reply, title) => {
  replies[path] = reply;
  const { open, say, chat } = start();
  await open();
  await say();
  expect(chat()).toMatchObject({ isBusy: false, isReplyReceived: true });
  expect(chat().rows[0]).toMatchObject({ title, isError: true });
});

// In the first case the server accepted the take but returned no text, so its "OK" would tell the
// learner nothing. Only a refusal's message is worth showing.
it.each([
  ['a default message instead of the one in the reply', { message: 'OK' }, NOT_HEARD],
  ['why the server has refused a turn', { status: 201, message: 'Hết lượt' }, 'Hết lượt'],
])('with the setting `keepsReasons`, shows %s', async (_, reply, title) => {
  replies.chat_audio = reply;
  const { open, say, chat } = start({
    settings: {
      freesMicAt: 'firstMessage',
      finishesAfter: 'voice',
      refusedAnswer: 'row',
      keepsReasons: true,
    },
  });
  await open();
  await say();
  expect(chat().rows[0]).toMatchObject({ title });
});

// A refused upload and a refused answer both leave the chat with "leave". With "row", the same
// refusal of the answer keeps the learner in it.
it.each([
  ['chat_audio', 'leave', 1],
  ['chat', 'leave', 1],
  ['chat', 'row', 0],
] as const)(
  'after a refusal by %s, with `refusedAnswer` set to "%s", leaves the chat %i time(s)',
  async (path, refusedAnswer, leaves) => {
    replies[path] = { status: 201, message: 'Hết lượt' };
    const { open, say, onRefused } = start({
      settings: {
        freesMicAt: 'firstMessage',
        finishesAfter: 500,
        nextHint: 'afterAnyReply',
        refusedAnswer,
      },
    });
    await open();
    await say();
    expect(onRefused).toHaveBeenCalledTimes(leaves);
  },
);

it.each([
  [{ data: turn }, true],
  [{ data: { content: '' } }, false],
  [{ status: 201, message: 'Hết lượt' }, false],
  [{ status: 500 }, false],
])(
  'counts a spoken turn once when the server answers %j, and as heard: %s',
  async (reply, isHeard) => {
    replies.chat_audio = reply;
    const { open, say } = start();
    await open();
    await say();
    // Compares the whole list of calls, so counting a take twice would fail as well.
    expect(jest.mocked(noteTake).mock.calls).toEqual([[isHeard]]);
  },
);

it('sends a typed turn like a spoken one', async () => {
  const { open, chat } = start({ silence: 'Thử lại nhé!' });
  // Sets the reply to the typed turn itself. The request for the tutor's answer that follows it
  // still uses `replies.chat`.
  const write = async (reply: object) => {
    replies.typed = reply;
    act(() => chat().sendText('I like tea'));
    await settle();
  };
  await open();
  await write({ data: turn });
  expect(sent().find(({ what }) => what.endsWith('/typed'))).toMatchObject({
    body: { conversation_id: 5, message: 'I like tea' },
  });
  expect(chat().rows[1]).toMatchObject({ title: 'i like tea', isUser: true, message_id: 9 });

  // A reply without data shows the `silence` text from the options as a row of the tutor.
  await write({});
  expect(chat().rows[0]).toMatchObject({ title: 'Thử lại nhé!', isUser: false });
  // From here on the turn gets through, but the tutor's answer fails.
  replies.chat = { status: 500 };
  await write({ data: turn });
  expect(chat().rows[0]).toMatchObject({ isError: true });
  // Typed turns mustn't touch the counts of spoken ones, even when the answer fails.
  expect(noteTake).not.toHaveBeenCalled();
  expect(noteUnanswered).not.toHaveBeenCalled();
});

// Adding the file throws before the upload is sent. The learner still sees the same phrase as
// after a reply with status 500, and the failure is tracked.
it('treats a take whose file is gone like a failed upload', async () => {
  const { open, say, chat } = start();
  await open();
  await say('gone.wav');
  expect(chat().rows[0]).toMatchObject({ title: 'Mạng yếu quá' });
  expect(trackingError).toHaveBeenCalledWith({ error_type: 'chatgpt_fail' });
});
