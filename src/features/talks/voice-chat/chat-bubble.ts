import type { Id } from '#/utils/id';

/** What a row shows. What else its message or turn carried goes along. */
export interface BubbleContent {
  /** May hold markup. Empty while it is waited for. */
  title: string;
  isUser: boolean;
  /** Dots, in place of a text on its way. */
  isTyping?: boolean;
  /** The tutor says that something has failed. */
  isError?: boolean;
  /** A sentence that the learner may say. */
  isSuggest?: boolean;
  /** Tells what the talk is about, before the tutor speaks. */
  isGuide?: boolean;
  /** The situation: this row is its card, the oldest of all. */
  customData?: SituationCardData;
  /** The tutor's voice. */
  audio?: string;
  is_saved?: boolean;
  separated_sentences?: string[];
  /** Of the learner's turn. */
  message_id?: Id;
  user_audio?: string;
  conversation_id?: Id;
  ai_lumora_topic_id?: Id | null;
  /** "Cải thiện" is not offered. */
  disableHint?: boolean;
  [field: string]: unknown;
}

/** One row of a chat by voice. */
export interface ChatBubble extends BubbleContent {
  /** The row's identity. One that takes another's place has a new one. */
  idNow: number;
}

export interface SituationCardData {
  situation?: string | null;
  tasks?: { text?: string }[];
}

/** The card's row; the others count up from 2. */
export const CARD_ID = 9999;

/** "…" stands for words of the learner's that nobody has understood. The rest is nothing to learn by. */
export const isUnderstood = ({ isUser, title }: BubbleContent) => !isUser || !title.includes('…');

/** What the learner has said last. */
export const latestTurn = (rows: readonly ChatBubble[]) =>
  rows.find((row) => row.isUser && !row.isTyping && !row.isSuggest);

/** For a report: the newest three in the order in which they came, or all there are. */
export const latestOf = (rows: readonly ChatBubble[]) =>
  rows.length < 3 ? rows : rows.slice(0, 3).reverse();
