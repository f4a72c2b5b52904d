import type { Id } from '#/utils/id';

/** What a row shows. All other fields that the server sends with a message or turn are kept as well. */
export interface BubbleContent {
  /** The text, which may contain markup. Empty until it arrives. */
  title: string;
  isUser: boolean;
  /** Shows moving dots, because the text hasn't arrived yet. */
  isTyping?: boolean;
  /** Set if the tutor says here that something has failed. */
  isError?: boolean;
  /** Set if this is a hint: a sentence that the learner may say. */
  isSuggest?: boolean;
  /** Set if the text explains what the talk is about, before the tutor speaks. */
  isGuide?: boolean;
  /** Set if this row is the situation card, the oldest row of the chat. */
  customData?: SituationCardData;
  /** The address of the tutor's voice. */
  audio?: string;
  is_saved?: boolean;
  separated_sentences?: string[];
  /** The server's id of the learner's turn. */
  message_id?: Id;
  user_audio?: string;
  conversation_id?: Id;
  ai_lumora_topic_id?: Id | null;
  /** Hides the button "Cải thiện", which offers a better sentence. */
  disableHint?: boolean;
  [field: string]: unknown;
}

/** One row of a chat by voice. */
export interface ChatBubble extends BubbleContent {
  /** Identifies the row. A row that replaces another one gets a new id. */
  idNow: number;
}

export interface SituationCardData {
  situation?: string | null;
  tasks?: { text?: string }[];
}

/** The id of the situation card's row. The other rows count up from 2. */
export const CARD_ID = 9999;

/**
 * False for a turn of the learner that was only partly understood: "…" replaces the missing words. Such a
 * sentence isn't worth translating or saving.
 */
export const isUnderstood = ({ isUser, title }: BubbleContent) => !isUser || !title.includes('…');

/** The row of the learner's latest turn. */
export const latestTurn = (rows: readonly ChatBubble[]) =>
  rows.find((row) => row.isUser && !row.isTyping && !row.isSuggest);

/**
 * The newest three rows for a problem report, oldest first. Fewer than three stay in the chat's own order,
 * newest first.
 */
export const latestOf = (rows: readonly ChatBubble[]) =>
  rows.length < 3 ? rows : rows.slice(0, 3).reverse();
