import { givenNameOf } from '#/features/account/accounts/display-name';
import type { RoomInfo } from '#/features/club/club-base/records';
import type { Id } from '#/utils/id';

/** A word of the guessing game. */
export interface ClubLearnWord {
  id: Id;
  word?: string;
  /** What is shown in place of the word to whoever guesses. */
  answer?: string;
  word_type?: string;
  meaning_vi?: string;
  owner_description?: string;
  user2_description?: string;
  /** Lists of {title, content}, as JSON. */
  owner_hint?: string;
  user2_hint?: string;
}

/** A card of a small talk. */
export interface ClubLearnTopic {
  id?: Id;
  topic?: string;
  topic_content?: string;
  meaning_vi?: string;
  /** A list of {title, questions}, as JSON. */
  hints?: string;
}

/** The cards of a game, and which one is in play. */
export interface RoomLearnData {
  data: (ClubLearnWord | ClubLearnTopic)[];
  current_learn_index: number;
}

export const toCards = ({
  learn_data = [],
  current_learn_index = 0,
}: Partial<RoomInfo>): RoomLearnData => ({
  data: learn_data as RoomLearnData['data'],
  current_learn_index,
});

export const isUsedUp = ({ data, current_learn_index }: RoomLearnData) =>
  current_learn_index >= data.length;

/** Letters of a name for which there is room in all texts, also on a button. */
const LONGEST_NAME = 12;

/** What somebody is called in a room. */
export function shortName({ username }: { username?: string } = {}) {
  const name = givenNameOf(username);
  const letters = Array.from(name);
  return letters.length > LONGEST_NAME ? `${letters.slice(0, LONGEST_NAME).join('')}…` : name;
}
