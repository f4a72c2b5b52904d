import { converse, openConversation, type ConversationEvent } from './conversation';

/**
 * In a row of texts the newest message stands first. "!" marks one that didn't go out, "b5" was written at
 * five past, and "x=b" is what the server calls "b".
 */
function message(text: string) {
  const [, id = '', content = id, minute] = /^([a-z])(?:=([a-z]))?(\d)?/.exec(text)!;
  const created_at = minute && `2026-12-27 13:0${minute}:00`;
  return { id, content, club_user_id: 7, created_at, isError: text.endsWith('!') };
}
const page = (texts: string, cursor?: string): ConversationEvent => ({
  type: 'answered',
  messages: texts.split(' ').filter(Boolean).map(message),
  cursor,
});
const sent = (text: string): ConversationEvent => ({ type: 'sent', message: message(text) });
const heard = (text: string): ConversationEvent => ({ type: 'heard', message: message(text) });
const newest: ConversationEvent = { type: 'asked', name: 'newest' };
const older: ConversationEvent = { type: 'asked', name: 'older' };
const reconnected: ConversationEvent = { type: 'reconnected' };
const failed: ConversationEvent = { type: 'failed' };

const play = (events: ConversationEvent[], id?: string) =>
  events.reduce(converse, openConversation(id));

it.each<[string, ConversationEvent[], string]>([
  ['what comes before the first page', [heard('c'), sent('d'), page('c b a')], 'd c b a'],
  ['a page that overlaps', [page('d c', '2'), older, page('c b a')], 'd c b a'],
  ['an empty page', [page('b a', '2'), older, page('')], 'b a'],
  ['what is heard twice', [page('a'), heard('b'), heard('b')], 'b a'],
  [
    'what is written between a loss and the reply',
    [page('a'), sent('b!'), reconnected, heard('d'), newest, sent('e'), page('d c a')],
    'e d c b! a',
  ],
  [
    'a reload that fails at first',
    [page('a'), reconnected, newest, heard('c'), failed, newest, page('b a')],
    'c b a',
  ],
  ['what has gone out after all', [page('a'), sent('b!'), { type: 'delivered', id: 'b' }], 'b a'],
  ['what the server has got after all', [sent('b!'), page('b a')], 'b a'],
  ['what has not', [page('a'), sent('b!')], 'b! a'],
  [
    'what went into a dead line',
    [page('a1'), sent('b3'), sent('e5'), reconnected, newest, page('f6 d4 c2 a1')],
    'f e! d b! c a',
  ],
  [
    'what has arrived before the loss',
    [page('a'), sent('b'), sent('c'), { type: 'delivered', id: 'c' }, reconnected, page('c x=b a')],
    'c x a',
  ],
])('lists %s once, and in its place', (_, events, texts) => {
  const { messages } = play(events, 'c1');
  expect(messages.map(({ id, isError }) => `${id}${isError ? '!' : ''}`).join(' ')).toBe(texts);
});

it('takes the id of a new conversation only after a message of its own', () => {
  const late: ConversationEvent = { type: 'confirmed', id: 'the one before' };
  const confirmed: ConversationEvent = { type: 'confirmed', id: 'c1' };
  expect(play([late]).id).toBeUndefined();
  expect(play([late, sent('a'), confirmed, late]).id).toBe('c1');
});
