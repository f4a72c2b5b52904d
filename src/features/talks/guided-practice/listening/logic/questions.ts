import { asTyped } from '#/utils/texts';

import type { FillChoosingData, ListenQuestion } from '../records';

const BLANK = '__';

export const countBlanks = ({ question = '' }: FillChoosingData) =>
  question.split(BLANK).length - 1;

/** Fills each blank of the question with what `contentOf` returns for its index. */
export const fillBlanks = (
  { question = '' }: FillChoosingData,
  contentOf: (blank: number) => string,
) => question.split(BLANK).reduce((text, part, index) => `${text}${contentOf(index - 1)}${part}`);

/**
 * Whether a question can be answered. If not, it is left out, because the learner would never get past it.
 */
export function isAnswerable({ type, data }: ListenQuestion) {
  switch (type) {
    case 'MIX_LISTEN_FILL_CHOOSING':
      return Array.from({ length: countBlanks(data) }).every((_, blank) => data.words?.[blank]);
    case 'MIX_LISTEN_CHOICE':
      return !!data.answers?.length;
    case 'MIX_LISTEN_FILL_TYPING':
      return !!asTyped(data.answer);
    case 'MIX_LISTEN_SPEAK':
      return true;
    default:
      return false;
  }
}

/** The audio of the question, and of the sentence that is played before it. */
export function voicesOf({ type, data }: ListenQuestion) {
  return type === 'MIX_LISTEN_CHOICE' || type === 'MIX_LISTEN_SPEAK'
    ? { own: data.question_audio, sentence: data.sentence_audio }
    : { own: data.audio };
}
