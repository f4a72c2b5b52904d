import type { Id } from '#/utils/id';

import type { ReflexBotReply, ReflexConversation, ReflexMessage } from './records';

/** A message of the tutor, with either a text or pictures. */
export interface TutorLine {
  isUser?: false;
  text?: string;
  audio?: string;
  /** The addresses of the pictures. */
  images?: string[];
  avatar?: string;
}

export interface Answer {
  isUser: true;
  text: string;
  message_id?: Id;
  /** The number of the tutor's messages before this answer. */
  place: number;
}

export interface ReflexTalk {
  answers: readonly Answer[];
  /** Whether the tutor hasn't replied to the last answer yet. */
  isReplyAwaited: boolean;
  /** Whether the talk ends with the tutor's current messages. */
  isEnding: boolean;
  /** The number of the current question, counted from 1. */
  question: number;
  hint: string;
  isHintShown: boolean;
}

export type ReflexEvent =
  | { type: 'toggleHint' }
  | { type: 'answer'; answer: Omit<Answer, 'isUser'> }
  | { type: 'reply'; reply: ReflexBotReply }
  | { type: 'noReply' };

export const openTalk = ({ suggest = '' }: ReflexConversation): ReflexTalk => ({
  answers: [],
  isReplyAwaited: false,
  isEnding: false,
  question: 1,
  hint: suggest,
  isHintShown: false,
});

/** The reducer of a talk, for everything but the tutor's messages. Those have a queue in `useReflexTalk`. */
export function reflexTalk(talk: ReflexTalk, event: ReflexEvent): ReflexTalk {
  switch (event.type) {
    case 'toggleHint':
      return { ...talk, isHintShown: !talk.isHintShown };
    case 'answer': {
      const answers = [...talk.answers, { ...event.answer, isUser: true as const }];
      return { ...talk, answers, isReplyAwaited: true, isHintShown: false };
    }
    case 'reply': {
      const { suggest = '', is_finish_message, current_question_quantity } = event.reply;
      return {
        ...talk,
        isReplyAwaited: false,
        isEnding: !!is_finish_message,
        question: current_question_quantity || 1,
        hint: suggest,
      };
    }
    case 'noReply':
      return { ...talk, isReplyAwaited: false };
  }
}

export const toLines = (messages: ReflexMessage[] = []) =>
  messages.map(({ type, content = {}, avatar }): TutorLine => {
    const { text, audio, images = [] } = content;
    return type === 'IMAGE' ? { images, audio, avatar } : { text, audio, avatar };
  });

/** The rows of the chat, the oldest first. */
export const rowsOf = ({ answers }: ReflexTalk, lines: readonly TutorLine[]) =>
  lines.flatMap((line, index) => [line, ...answers.filter(({ place }) => place === index + 1)]);
