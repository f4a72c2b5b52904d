/*
 * Tests the conversation reducer without a server, a socket or React. Short strings are turned
 * into events, the events are run through converse in order, and the resulting list is written
 * back as a string to compare. Times matter only in the cases that give a digit, where an unsent
 * message has to find its place among others.
 */
import { converse, openConversation, type ConversationEvent } from './conversation';

/**
 * Makes a message from its short form. Lists begin with the newest message.
 * - "b" has the id "b", and also the content "b".
 * - "b!" couldn't be sent.
 * - "b5" was written at five past one.
 * - "x=b" has the content "b", but the id "x", which the server has given it.
 */
function message(text: string) {
  // The content falls back to the id, so "b" fills both, while "x=b" gives the id "x" and the
  // content "b". The pattern has no end anchor, so it passes over a "!", which is read separately
  // below.
  const [, id = '', content = id, minute] = /^([a-z])(?:=([a-z]))?(\d)?/.exec(text)!;
  // One digit allows the minutes 0 to 9. Without it, created_at stays undefined.
  const created_at = minute && `2026-12-27 13:0${minute}:00`;
  // The sender is the same for all messages, so when renew looks for a renamed message, only the
  // content can tell them apart.
  return { id, content, club_user_id: 7, created_at, isError: text.endsWith('!') };
}
/**
 * Splitting an empty string gives one empty piece. The filter removes it, so page('') really is an
 * empty page.
 */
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

/**
 * With an id, the conversation starts with its newest page already loading, so the first page
 * needs no 'asked' event. Without an id, no page is pending.
 */
const play = (events: ConversationEvent[], id?: string) =>
  events.reduce(converse, openConversation(id));

// Each row has a title, the events and the expected list, newest first. In the row about the dead
// connection, reconnecting sets fresh to 0, so b3 and e5 count as unsent. The page f6 d4 c2 a1 has
// neither; b3 goes in before c2, then e5 before d4, which gives "f e! d b! c a". In the last row,
// b is unconfirmed, but the page has its content under the id x, so it is dropped rather than
// listed twice.
it.each<[string, ConversationEvent[], string]>([
  ['messages that come before the first page', [heard('c'), sent('d'), page('c b a')], 'd c b a'],
  ['messages of overlapping pages', [page('d c', '2'), older, page('c b a')], 'd c b a'],
  ['messages that are followed by an empty page', [page('b a', '2'), older, page('')], 'b a'],
  ['a message that is received twice', [page('a'), heard('b'), heard('b')], 'b a'],
  [
    'messages that are written after the connection was lost and before the reload',
    [page('a'), sent('b!'), reconnected, heard('d'), newest, sent('e'), page('d c a')],
    'e d c b! a',
  ],
  [
    'messages that reload only at the second attempt',
    [page('a'), reconnected, newest, heard('c'), failed, newest, page('b a')],
    'c b a',
  ],
  [
    'a message that counted as failed, but has arrived',
    [page('a'), sent('b!'), { type: 'delivered', id: 'b' }],
    'b a',
  ],
  [
    "a message that counted as failed, but is in the server's page",
    [sent('b!'), page('b a')],
    'b a',
  ],
  ['a failed message', [page('a'), sent('b!')], 'b! a'],
  [
    'messages that were sent over a dead connection',
    [page('a1'), sent('b3'), sent('e5'), reconnected, newest, page('f6 d4 c2 a1')],
    'f e! d b! c a',
  ],
  [
    'a failed message that is older than the newest page',
    [sent('c3!'), reconnected, newest, page('g7 f6', '2'), older, page('e5 d4 b2 a1')],
    'g f e d c! b a',
  ],
  [
    'a message that counted as failed, but is in an older page',
    [sent('c3!'), reconnected, newest, page('g7 f6', '2'), older, page('e5 d4 c3 a1')],
    'g f e d c a',
  ],
  [
    'older messages from somebody whose clock is wrong',
    [page('f7 e9', '2'), older, page('d1 c6 b9 a5')],
    'f e d c b a',
  ],
  [
    'messages that arrived before the connection was lost',
    [page('a'), sent('b'), sent('c'), { type: 'delivered', id: 'c' }, reconnected, page('c x=b a')],
    'c x a',
  ],
])('lists each message once, and in the right place: %s', (_, events, texts) => {
  // Writes a "!" only for isError, so the comparison checks the order, the ids and the failures
  // together.
  const { messages } = play(events, 'c1');
  expect(messages.map(({ id, isError }) => `${id}${isError ? '!' : ''}`).join(' ')).toBe(texts);
});

it('accepts the id of a new conversation only after the learner has written', () => {
  const late: ConversationEvent = { type: 'confirmed', id: 'the one before' };
  const confirmed: ConversationEvent = { type: 'confirmed', id: 'c1' };
  // Nothing has been written yet, so the confirmation is ignored.
  expect(play([late]).id).toBeUndefined();
  // The sent message lets the next confirmation through. The last one changes nothing, because an
  // id that is set is never replaced.
  expect(play([late, sent('a'), confirmed, late]).id).toBe('c1');
});
