import type { Id } from '#/utils/id';

import type { ReflexBotReply, ReflexConversation, ReflexMessage } from './records';

/** What the tutor says or shows in one go. */
export interface TutorLine {
  isUser?: false;
  text?: string;
  audio?: string;
  /** In place of a text. */
  images?: string[];
  avatar?: string;
}

export interface Answer {
  isUser: true;
  text: string;
  message_id?: Id;
  /** How many of the tutor's lines stand before it. */
  place: number;
}

export interface ReflexTalk {
  answers: readonly Answer[];
  /** The tutor thinks about the last of them. */
  isReplyAwaited: boolean;
  /** With what the tutor says now, the talk ends. */
  isEnding: boolean;
  /** The question that the learner has come to, from 1. */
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

/** What goes on beside the tutor's lines, which have a queue of their own. */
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

/** Oldest first. */
export const rowsOf = ({ answers }: ReflexTalk, lines: readonly TutorLine[]) =>
  lines.flatMap((line, index) => [line, ...answers.filter(({ place }) => place === index + 1)]);
