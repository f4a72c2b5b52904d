import type { ConversationContent } from '../../../../src/features/talks/free-talk/conversation';

/**
 * A film of a talking character, made by `art/filmed-talks.mjs`. `listening` and each `time` are the start
 * and end of a part of the film, in milliseconds.
 */
export interface TalkFilm {
  listening: number[];
  lines: Record<string, { en: string; vi: string; time: number[] }>;
}

/**
 * The content of a reply, in which the character says these lines and then listens. After "goodbye" the talk
 * ends instead.
 */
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
