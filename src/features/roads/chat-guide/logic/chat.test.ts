import type { Failure } from '#/services/http/types';

import { chatGuide, draftOf, openChat, type Chat, type ChatEvent } from './chat';

const text = (words: string) => ({ type: 'TEXT' as const, data: { text: words } });
const OPTIONS = [{ type: 'MULTIPLE_CHOICE' as const, message_id: 1, data: { text: 'Yes' } }];
const FIELD = [{ type: 'TYPING' as const, message_id: 2 }];

const reply = (words: string[], user_action_messages = OPTIONS as object[]): ChatEvent => ({
  type: 'reply',
  reply: { conversation_id: 7, bot_chat_messages: words.map(text), user_action_messages },
});
const connection = (isConnected: boolean): ChatEvent => ({ type: 'connection', isConnected });
const fail = (problem?: Failure['problem']): ChatEvent => ({ type: 'fail', failure: { problem } });
const typed: ChatEvent = {
  type: 'answer',
  text: ' hi ',
  answer: { message_id: 2, input_data: { text: ' hi ' } },
};

const after = (...events: ChatEvent[]) => events.reduce(chatGuide, openChat());
const wordsOf = ({ messages }: Chat) => messages.map(({ data }) => data?.text);

it('shows a message every two seconds, and the possible answers two seconds after the last message', () => {
  let chat = after(reply(['a', 'b', 'c']));
  const seen: unknown[] = [];
  let time = 0;
  while (chat.due) {
    seen.push([time, wordsOf(chat).join('')]);
    time += chat.due.after;
    chat = chatGuide(chat, chat.due.event);
  }
  expect(seen).toEqual([
    [0, 'a'],
    [2000, 'ab'],
    [4000, 'abc'],
  ]);
  expect([time, chat.phase]).toEqual([6000, 'learnersTurn']);
  expect(after(reply([])).phase).toBe('learnersTurn');
});

it('accepts one answer, and no other until the reply has come', () => {
  const chat = after(connection(true), reply([], FIELD), typed, typed);
  expect(wordsOf(chat)).toEqual([' hi ']);
  expect(chatGuide(chat, reply(['ok'])).conversation).toEqual(
    expect.objectContaining({ bot_chat_messages: [] }),
  );
});

it.each<[string, boolean, ChatEvent[], Chat['phase']]>([
  [
    'puts an answer back into the text field if the server refuses it',
    false,
    [fail()],
    'learnersTurn',
  ],
  [
    'puts an answer back into the text field after a network error, if the phone was connected',
    true,
    [fail('NETWORK_ERROR')],
    'learnersTurn',
  ],
  [
    'keeps an answer that was sent offline until the connection is back',
    false,
    [fail('NETWORK_ERROR')],
    'offline',
  ],
  [
    'puts an answer back into the text field if the connection returns before the request has failed',
    false,
    [connection(true), fail('TIMEOUT_ERROR')],
    'learnersTurn',
  ],
  [
    'sends an answer again if the connection returns after the request has failed',
    false,
    [fail('TIMEOUT_ERROR'), connection(true)],
    'waiting',
  ],
])('%s', (_, isConnected, events, phase) => {
  const chat = after(
    connection(isConnected),
    reply(['a'], FIELD),
    { type: 'write' },
    typed,
    ...events,
  );
  expect(chat.phase).toBe(phase);
  const isBack = phase === 'learnersTurn';
  expect(wordsOf(chat)).toEqual(isBack ? ['a'] : ['a', ' hi ']);
  expect(draftOf(chat)).toBe(isBack ? ' hi ' : '');
});

it('sends a waiting request again when the connection comes back, but only once', () => {
  const sent = after(reply([], FIELD), typed);
  const back = [fail('NETWORK_ERROR'), connection(true)].reduce(chatGuide, sent);
  expect(back.request).toEqual(sent.request);
  expect(back.request).not.toBe(sent.request);
  expect(chatGuide(back, connection(true)).request).toBe(back.request);
});

it.each<[string, ChatEvent, Chat['phase']]>([
  ['the connection is back', connection(true), 'waiting'],
  ['the learner asks for it', { type: 'reload' }, 'waiting'],
])('tries again to open the chat when %s', (_, event, phase) => {
  expect(after(connection(true), fail('NETWORK_ERROR'), connection(false), event).phase).toBe(
    phase,
  );
  expect(after(fail(), connection(true)).phase).toBe('failed');
});
