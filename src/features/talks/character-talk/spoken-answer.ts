import type { ChatBubble } from '#/features/talks/voice-chat/chat-bubble';

/** What the character's mouth does until a moment of the voice. */
export interface LipSyncUnit {
  /** In seconds. */
  start: number;
  /** The input to fire. */
  animation: string | number;
}

/** What a message tells the character besides its text. */
export interface Movements {
  /** Gestures, made as the voice begins. */
  action?: string[];
  words?: { cmus?: LipSyncUnit[] }[];
}

export const handleFormatData = (words: Movements['words'] = []) =>
  words.flatMap(({ cmus = [] }) => cmus);

/** All that the character has said since the learner's last turn, newest first. */
export function latestAnswer(rows: readonly ChatBubble[]) {
  const said = rows.filter((row) => !row.isTyping && !row.isSuggest && !row.isError);
  const answer = said.slice(said.findIndex(({ isUser }) => !isUser));
  const end = answer.findIndex(({ isUser }) => isUser);
  return (end < 0 ? answer : answer.slice(0, end)) as (ChatBubble & Movements)[];
}
