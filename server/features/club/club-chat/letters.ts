import { randomUUID } from 'node:crypto';

import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { tell, type Club, type Destinations } from '../club-base/club';
import { memberIds, members } from '../club-base/members';
import { isKnown, noteVisit, personOf } from '../club-base/people';

export interface Letter {
  id: string;
  content: string;
  at: string;
  /** Whether the letter was written by the learner in whose `letters` it is stored. */
  isOwn?: boolean;
}

/**
 * A learner's conversation with one other person. Both sides keep a copy, except for members played by the
 * server.
 */
interface Letters {
  letters: Letter[];
  isUnread?: boolean;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's conversations in the club, by the other person's id. */
    letters?: Record<number, Letters>;
  }
}

/** The id of the conversation between two people. It is the same for both. */
export const conversationOf = (one: number, other: number) =>
  [one, other].sort((a, b) => a - b).join('-');

/** The other person in a conversation. Undefined if `id` doesn't take part in it. */
export function partnerIn(conversation: string, id: number) {
  const pair = conversation.split('-').map(Number);
  return pair.includes(id) ? pair.find((each) => each !== id) : undefined;
}

export const lettersWith = (learner: Learner, partner: number) =>
  ((learner.letters ??= {})[partner] ??= { letters: [] });

export function messageOf(
  asker: Asker,
  club: Club,
  { from, to }: { from: number; to: number },
  { id, content, at }: Letter,
) {
  const { avatar, username } = personOf(asker, club, from);
  return {
    id,
    content,
    club_user_id: from,
    sender_id: from,
    receiver_id: to,
    conversation_id: conversationOf(from, to),
    avatar,
    nickname: username,
    created_at: at,
  };
}

/** Delivers a letter to both sides. The receiver gets no notice if they are looking at the conversation. */
function post(
  club: Club,
  from: number,
  to: number,
  { id, content }: Pick<Letter, 'id' | 'content'>,
) {
  const letter = { id, content, at: new Date().toISOString() };
  const conversation = `detail_conversation/${conversationOf(from, to)}`;
  const isRead = [...club.peers].some((peer) => peer.learner.id === to && peer.hears(conversation));

  for (const learner of club.learners.all) {
    if (learner.id !== from && learner.id !== to) continue;
    const isOwn = learner.id === from;
    const kept = lettersWith(learner, isOwn ? to : from);
    kept.letters.push({ ...letter, isOwn });
    if (!isOwn) kept.isUnread = !isRead;
  }
  club.learners.saveSoon();

  const message = (asker: Asker) => messageOf(asker, club, { from, to }, letter);
  tell(club, `message_success/${from}`, message);
  tell(club, conversation, message);
  for (const id of [from, to]) tell(club, `list_conversation/${id}`, () => ({}));
  if (!isRead) tell(club, `list_room/${to}`, message);
}

/** How long members take to write back, in milliseconds. */
const MEMBER_ANSWERS_AFTER = 3_000;

/**
 * Answers with the next line of a member played by the server. After the last line, the member stays silent.
 */
function answerAsMember(club: Club, member: number, learner: Learner) {
  const { letters } = lettersWith(learner, member);
  // The member has answered already. Several letters in a row get only one answer.
  if (!letters.at(-1)?.isOwn) return;
  const said = letters.filter(({ isOwn }) => !isOwn).map(({ content }) => content);
  const content = members[memberIds.indexOf(member)]?.lines.find((line) => !said.includes(line));
  if (content) post(club, member, learner.id, { id: randomUUID(), content });
}

export const chatting: Destinations = {
  '/chat/join/:id': ({ peer }) => void noteVisit(peer.learner),

  // The connection identifies the sender, whatever the message says.
  '/chat/normal_message': ({ club, peer: { learner }, body }) => {
    const { id, content } = body;
    const to = Number(body.receiver_id);
    if (to === learner.id || !isKnown(club, to)) return;
    if (typeof content !== 'string' || !content.trim()) return;
    post(club, learner.id, to, { id: typeof id === 'string' ? id : randomUUID(), content });
    if (memberIds.includes(to)) {
      setTimeout(() => answerAsMember(club, to, learner), MEMBER_ANSWERS_AFTER);
    }
  },
};
