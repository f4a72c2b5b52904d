import { givenNameOf } from '#/features/account/accounts/display-name';
import type { RoomInfo } from '#/features/club/club-base/records';
import type { Id } from '#/utils/id';

/** A word of the guessing game. */
export interface ClubLearnWord {
  id: Id;
  word?: string;
  /** The word with gaps, such as "c _ _". Shown to everybody but the player who describes the word. */
  answer?: string;
  word_type?: string;
  meaning_vi?: string;
  owner_description?: string;
  user2_description?: string;
  /**
   * Lists of {title, content} as JSON: hints for the player who describes the word, and for the one who
   * guesses it.
   */
  owner_hint?: string;
  user2_hint?: string;
}

/** A topic to talk about. */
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

/** The longest name that fits into all texts and buttons, in letters. */
const LONGEST_NAME = 12;

/** A user's given name, shortened if it is very long. */
export function shortName({ username }: { username?: string } = {}) {
  const name = givenNameOf(username);
  const letters = Array.from(name);
  return letters.length > LONGEST_NAME ? `${letters.slice(0, LONGEST_NAME).join('')}…` : name;
}
