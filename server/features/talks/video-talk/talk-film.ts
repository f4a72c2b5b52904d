import type { ConversationContent } from '../../../../src/features/talks/free-talk/conversation';

/** What `art/filmed-talks.mjs` has filmed, with the times in milliseconds. */
export interface TalkFilm {
  listening: number[];
  lines: Record<string, { en: string; vi: string; time: number[] }>;
}

/** Has the character say these lines, and then listen. After "goodbye" it doesn't. */
export function contentOf(
  { listening, lines }: TalkFilm,
  conversation_id: number,
  names: string[],
  more?: Partial<ConversationContent>,
): ConversationContent {
  const [record_video_start_time, record_video_end_time] = listening;
  return {
    conversation_id,
    conversation_messages: names.map((name) => {
      const { en, vi, time } = lines[name]!;
      return {
        conversation_text: en,
        conversation_text_translated: vi,
        conversation_status: name === 'goodbye' ? 'END' : 'CHAT',
        message_video_start_time: time[0],
        message_video_end_time: time[1],
      };
    }),
    record_video_start_time,
    record_video_end_time,
    ...more,
  };
}
