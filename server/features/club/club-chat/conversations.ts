import type {
  ChatMessage,
  ClubConversation,
} from '../../../../src/features/club/club-chat/records';
import { dayOf } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import type { Club } from '../club-base/club';
import { memberIds } from '../club-base/members';
import { personOf } from '../club-base/people';
import { isSeated } from '../club-game/rooms';
import { conversationOf, lettersWith, messageOf, type Letter } from './letters';

export const countUnread = ({ letters = {} }: Learner) =>
  Object.values(letters).filter(({ isUnread }) => isUnread).length;

const PAGE = 5;

/** Returns the first pages of a list, joined into one. */
const firstPages = <Item>(items: Item[], pages = '1') => items.slice(0, PAGE * Number(pages));

/** The learner's conversations, the latest first. */
export function listConversations(club: Club, asker: Asker, pages?: string) {
  const { learner } = asker;
  const all = Object.entries(learner.letters ?? {})
    .map(([id, { letters, isUnread }]) => ({
      partner: Number(id),
      latest: letters.at(-1)!,
      isUnread,
    }))
    .sort((a, b) => b.latest.at.localeCompare(a.latest.at));
  const shown = firstPages(all, pages);
  const conversations = shown.map(({ partner, latest, isUnread }): ClubConversation => {
    const { username, avatar } = personOf(asker, club, partner);
    return {
      conversation_id: conversationOf(learner.id, partner),
      club_user_id: partner,
      type: 'NORMAL',
      nickname: username,
      avatar,
      latest_text: latest.content,
      latest_text_created_at: latest.at,
      read: !isUnread,
    };
  });
  return { conversations, has_more: shown.length < all.length };
}

const isOnline = (club: Club, id: number) =>
  isSeated(club, id) || [...club.peers].some(({ learner }) => learner.id === id);

/**
 * Suggests people with whom the learner has no conversation yet: first the learners who are online, then
 * other learners, then the members played by the server.
 */
export function suggest(club: Club, asker: Asker, pages?: string) {
  const { learner } = asker;
  const learners = club.learners.all
    .filter((each) => each.club && !each.deletedAt && each.testDevice === learner.testDevice)
    .map(({ id }) => id)
    .sort((a, b) => Number(isOnline(club, b)) - Number(isOnline(club, a)));
  const others = [...learners, ...memberIds].filter(
    (id) => id !== learner.id && !learner.letters?.[id],
  );
  return firstPages(others, pages).map((id): ClubConversation => {
    const { username, avatar, age } = personOf(asker, club, id);
    return { club_user_id: id, type: 'NORMAL', nickname: username, avatar, age };
  });
}

const HISTORY_PAGE = 15;

const writtenOn = (letter?: Letter) => letter && dayOf(new Date(letter.at));

/**
 * Returns one page of a conversation, the newest letter first, and marks the conversation as read. `cursor`
 * is the number of older letters that remain, as the reply with the previous page said.
 */
export function historyWith(club: Club, asker: Asker, partner: number, cursor?: string) {
  const { learner } = asker;
  const kept = lettersWith(learner, partner);
  kept.isUnread = false;
  const end = cursor ? Number(cursor) : kept.letters.length;
  const start = Math.max(0, end - HISTORY_PAGE);
  const messages = kept.letters.slice(start, end).map((letter, place): ChatMessage => {
    const [from, to] = letter.isOwn ? [learner.id, partner] : [partner, learner.id];
    return {
      ...messageOf(asker, club, { from, to }, letter),
      is_first_message_of_day: writtenOn(letter) !== writtenOn(kept.letters[start + place - 1]),
    };
  });
  return { messages: messages.toReversed(), previous_messages_param: start || null };
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/**
 * How long ago the last five of `members` were online, in milliseconds. The other members are always online,
 * because they have seats in the club's first rooms.
 */
const AWAY = [5 * SECOND, 30 * SECOND, 5 * MINUTE, 2 * HOUR, 25 * HOUR];

/** Returns "online", or when the person was last in the club. Undefined if they have never been there. */
export function statusOf(club: Club, id: number) {
  if (isOnline(club, id)) return 'online';
  const away = AWAY[memberIds.indexOf(id) - (memberIds.length - AWAY.length)];
  if (away) return new Date(Date.now() - away).toISOString();
  return club.learners.byId(id)?.club?.seenAt;
}
