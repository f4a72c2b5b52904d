import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import type { Asker } from '../../../core/media';
import { tell, type Club, type Destinations, type Said } from '../club-base/club';
import { clubUserOf, FIRST_MEMBER_ID, isMember, memberIds, personOf } from '../club-base/people';

export interface Letter {
  id: string | number;
  /** Who has written it. */
  from: number;
  content: string;
  at: string;
}

/** What two people have written to each other. */
export interface Letters {
  letters: Letter[];
  /** How many of them each has seen. */
  seen: Record<number, number>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** Kept with the one of the two who came first, by the conversation's id. */
    letters?: Record<string, Letters>;
  }
}

/** The same for both. */
export const conversationOf = (one: number, other: number) =>
  [one, other].sort((a, b) => a - b).join('-');

const pairOf = (conversation: string) => conversation.split('-').map(Number);

export const isInConversation = (id: number, conversation: string) =>
  pairOf(conversation).includes(id);

const partnerIn = (conversation: string, id: number) =>
  pairOf(conversation).find((each) => each !== id)!;

export function lettersOf({ all }: Learners, conversation: string): Letters {
  const [first] = pairOf(conversation);
  const keeper = all.find(({ id }) => id === first);
  const kept = (keeper ? (keeper.letters ??= {}) : {}) as Record<string, Letters>;
  return (kept[conversation] ??= { letters: [], seen: {} });
}

/** With whom somebody has written, the latest first. */
function conversationsOf({ all }: Learners, id: number) {
  return all
    .flatMap(({ letters = {} }) => Object.entries(letters))
    .filter(([conversation, { letters }]) => letters.length && isInConversation(id, conversation))
    .map(([conversation, kept]) => ({ conversation, ...kept, latest: kept.letters.at(-1)! }))
    .sort((a, b) => b.latest.at.localeCompare(a.latest.at));
}

const isRead = ({ letters, seen }: Letters, id: number) =>
  letters.slice(seen[id] ?? 0).every(({ from }) => from === id);

export const countUnread = (learners: Learners, id: number) =>
  conversationsOf(learners, id).filter((each) => !isRead(each, id)).length;

const isLooking = ({ peers }: Club, id: number, conversation: string) =>
  [...peers].some(
    ({ learner, topics }) =>
      learner.id === id && topics.has(`/ovtopic-stream/detail_conversation/${conversation}`),
  );

export function hasSeen({ peer, learners }: Pick<Said, 'peer' | 'learners'>, conversation: string) {
  const kept = lettersOf(learners, conversation);
  kept.seen[peer.learner.id] = kept.letters.length;
}

function messageOf(
  asker: Asker,
  learners: Learners,
  conversation: string,
  { id, from, content, at }: Letter,
) {
  const { avatar, username } = personOf(asker, learners, from);
  return {
    id,
    content,
    club_user_id: from,
    sender_id: from,
    receiver_id: partnerIn(conversation, from),
    conversation_id: conversation,
    avatar,
    nickname: username,
    created_at: at,
  };
}

/** Keeps the letter, and tells both of it. */
export function post(
  { club, peer, learners }: Pick<Said, 'club' | 'peer' | 'learners'>,
  to: number,
  letter: Letter,
) {
  const conversation = conversationOf(letter.from, to);
  const kept = lettersOf(learners, conversation);
  kept.letters.push(letter);
  for (const id of [letter.from, to]) {
    if (id === letter.from || isLooking(club, id, conversation))
      kept.seen[id] = kept.letters.length;
  }
  learners.saveSoon();

  const message = messageOf(peer, learners, conversation, letter);
  const topic = (name: string, id: string | number) => `/ovtopic-stream/${name}/${id}`;
  tell(club, topic('message_success', letter.from), message);
  tell(club, topic('detail_conversation', conversation), message);
  for (const id of [letter.from, to]) tell(club, topic('list_conversation', id), {});
  if (!isLooking(club, to, conversation)) tell(club, topic('list_room', to), message);
}

/** Milliseconds until a member has written back. */
const MEMBER_ANSWERS_AFTER = 3_000;

/** What a member says, one line for each message. */
const ANSWERS = ['Hi! Nice to meet you.', 'I have to go now. Goodbye!'];

function answerAsMember(said: Pick<Said, 'club' | 'peer' | 'learners'>, member: number) {
  const { learner } = said.peer;
  const { letters } = lettersOf(said.learners, conversationOf(learner.id, member));
  const content = ANSWERS[letters.filter(({ from }) => from === member).length];
  if (!content) return;
  setTimeout(() => {
    const at = new Date().toISOString();
    post(said, learner.id, { id: `${member}-${Date.now()}`, from: member, content, at });
  }, MEMBER_ANSWERS_AFTER);
}

export const chatting: Destinations = {
  '/chat/join/:id': ({ peer }) => void clubUserOf(peer.learner),

  '/chat/normal_message': (said) => {
    const { receiver_id, content, id } = said.body;
    const to = Number(receiver_id);
    const from = said.peer.learner.id;
    if (!to || to === from || typeof content !== 'string' || !content.trim()) return;
    post(said, to, { id: String(id ?? Date.now()), from, content, at: new Date().toISOString() });
    if (isMember(to)) answerAsMember(said, to);
  },
};

const PAGE = 5;
const HISTORY_PAGE = 20;

/** The first pages of a list, and whether there are more. */
function firstPages<Item>(items: Item[], pages: unknown) {
  const count = PAGE * Math.max(1, Number(pages) || 1);
  return { shown: items.slice(0, count), has_more: items.length > count };
}

export function listConversations(asker: Asker, learners: Learners, pages: unknown) {
  const { id } = asker.learner;
  const { shown, has_more } = firstPages(conversationsOf(learners, id), pages);
  const conversations = shown.map(({ conversation, latest, ...kept }) => {
    const { club_user_id, username, avatar } = personOf(
      asker,
      learners,
      partnerIn(conversation, id),
    );
    return {
      conversation_id: conversation,
      club_user_id,
      type: 'NORMAL',
      nickname: username,
      avatar,
      latest_text: latest.content,
      latest_text_created_at: latest.at,
      read: isRead(kept, id),
    };
  });
  return { conversations, has_more };
}

/** Learners come before those whom the server plays. */
export function suggest(asker: Asker, learners: Learners, pages: unknown) {
  const { id } = asker.learner;
  const known = conversationsOf(learners, id).map(({ conversation }) =>
    partnerIn(conversation, id),
  );
  const inClub = learners.all
    .filter((learner: Learner) => learner.club)
    .map((learner) => learner.id);
  const others = [...inClub, ...memberIds].filter((each) => each !== id && !known.includes(each));
  return firstPages(others, pages).shown.map((each) => {
    const { username, ...person } = personOf(asker, learners, each);
    return { ...person, nickname: username, type: 'NORMAL' };
  });
}

/** The cursor is how many letters are older than what has been given. */
export function history(asker: Asker, learners: Learners, conversation: string, cursor: unknown) {
  const { letters } = lettersOf(learners, conversation);
  const end = cursor === undefined ? letters.length : Number(cursor);
  const start = Math.max(0, end - HISTORY_PAGE);
  const dayOf = (letter?: Letter) => letter && new Date(letter.at).toDateString();
  const messages = letters.slice(start, end).map((letter, place) => ({
    ...messageOf(asker, learners, conversation, letter),
    is_first_message_of_day: dayOf(letter) !== dayOf(letters[start + place - 1]),
  }));
  return { messages: messages.toReversed(), previous_messages_param: start || null };
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** One of each kind. The others are online. */
const AWAY = [0, 5 * SECOND, 5 * MINUTE, 2 * HOUR, 25 * HOUR, 30 * SECOND];

export function statusOf({ peers }: Club, { all }: Learners, id: number) {
  if ([...peers].some(({ learner }) => learner.id === id)) return 'online';
  if (!isMember(id)) return all.find((learner) => learner.id === id)?.club?.seenAt;
  const away = AWAY[id - FIRST_MEMBER_ID];
  return away ? new Date(Date.now() - away).toISOString() : 'online';
}
