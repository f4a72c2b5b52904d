import { plainText } from '#/utils/texts';

import type { LevelQuestionType, LevelTestQuestion } from '../records';
import { splitAtBlanks } from './blanks';

type Check = (question: LevelTestQuestion) => boolean;

const hasWords: Check = ({ answer_obfuscate }) => !!answer_obfuscate?.length;

const checks: Record<LevelQuestionType, Check> = {
  listening1: hasWords,
  listening2: (question) => hasWords(question) && !!question.answer_right?.length,
  knowledge1({ question, answer_obfuscate = [], answer_right = [] }) {
    const room = Math.min(splitAtBlanks(question).length - 1, answer_obfuscate.length);
    return answer_right.length > 0 && answer_right.length <= room;
  },
  knowledge2: hasWords,
  knowledge3: hasWords,
  knowledge4: hasWords,
  speaking1: ({ question }) => !!plainText(question),
};

/**
 * Whether a question contains everything that is needed to answer it. The test leaves out incomplete
 * questions, because the learner would be stuck there.
 */
export const isAnswerable = (question: LevelTestQuestion) =>
  Object.hasOwn(checks, question.type) && checks[question.type](question);
