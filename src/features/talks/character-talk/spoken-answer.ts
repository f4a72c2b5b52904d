import type { ChatBubble } from '#/features/talks/voice-chat/chat-bubble';

/** A movement of the character's mouth. */
export interface LipSyncUnit {
  /** When the movement ends, despite the name, in seconds from the start of the voice. */
  start: number;
  /** The input of the figure that triggers the movement. */
  animation: string | number;
}

/** How the character moves while saying a message. */
export interface Movements {
  /** Gestures that begin together with the voice. */
  action?: string[];
  words?: { cmus?: LipSyncUnit[] }[];
}

export const handleFormatData = (words: Movements['words'] = []) =>
  words.flatMap(({ cmus = [] }) => cmus);

/** The character's latest answer. It may consist of several messages, and the newest comes first. */
export function latestAnswer(rows: readonly ChatBubble[]) {
  const said = rows.filter((row) => !row.isTyping && !row.isSuggest && !row.isError);
  const answer = said.slice(said.findIndex(({ isUser }) => !isUser));
  const end = answer.findIndex(({ isUser }) => isUser);
  return (end < 0 ? answer : answer.slice(0, end)) as (ChatBubble & Movements)[];
}
