import type { ChatBubble, BubbleContent } from '../chat-bubble';

export interface ChatRows {
  /** Newest first. */
  rows: ChatBubble[];
  lastId: number;
  /** The id of the row with moving dots. There is at most one, the tutor's or the learner's. */
  dots?: number;
  /** The latest hint. `row` is the id of its row, and is only set while the chat shows it. */
  hint?: { text: string; isOffered: boolean; row?: number; isSaved?: boolean };
}

const without = (rows: ChatBubble[], id: number) => rows.filter(({ idNow }) => idNow !== id);

/** Adds a row as the newest one. An open hint stays below it. */
function add<Chat extends ChatRows>(chat: Chat, content: BubbleContent): Chat {
  const idNow = chat.lastId + 1;
  const row = { ...content, idNow };
  const [newest, ...older] = chat.rows;
  const rows = newest && chat.hint?.row ? [newest, row, ...older] : [row, ...chat.rows];
  return { ...chat, lastId: idNow, rows };
}

/** Shows a row in place of the dots, or as the newest one if there are no dots. */
export function show<Chat extends ChatRows>(chat: Chat, row: BubbleContent): Chat {
  const { dots } = chat;
  if (!dots) return add(chat, row);
  const idNow = chat.lastId + 1;
  const rows = chat.rows.map((old) => (old.idNow === dots ? { ...row, idNow } : old));
  return { ...chat, lastId: idNow, rows, dots: undefined };
}

export function showDots<Chat extends ChatRows>(chat: Chat, isUser: boolean): Chat {
  if (chat.dots) return chat;
  const waiting = add(chat, { title: '', isUser, isTyping: true });
  return { ...waiting, dots: waiting.lastId };
}

export const removeDots = <Chat extends ChatRows>(chat: Chat): Chat =>
  chat.dots ? { ...chat, rows: without(chat.rows, chat.dots), dots: undefined } : chat;

export const offerHint = <Chat extends ChatRows>(chat: Chat, isOffered: boolean): Chat =>
  chat.hint ? { ...chat, hint: { ...chat.hint, isOffered } } : chat;

export function showHint<Chat extends ChatRows>(chat: Chat): Chat {
  const { hint } = chat;
  if (!hint) return chat;
  const shown = add(chat, {
    title: hint.text,
    isUser: true,
    isSuggest: true,
    is_saved: hint.isSaved,
  });
  return { ...shown, hint: { ...hint, row: shown.lastId } };
}

export function removeHint<Chat extends ChatRows>(chat: Chat): Chat {
  const { hint, rows } = chat;
  if (!hint?.row) return chat;
  return { ...chat, rows: without(rows, hint.row), hint: { ...hint, row: undefined } };
}
