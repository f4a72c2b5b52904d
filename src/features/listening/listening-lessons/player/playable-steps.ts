import { plainText } from '#/utils/texts';

import type { ListeningLesson, ListenStep, ListenStepType } from '../records';

/** The fields that decide whether a step can be played, whatever its type. */
interface Content {
  question?: string;
  answers?: unknown[];
  video?: string;
  [field: string]: unknown;
}

export type PlayableStep = ListenStep<Content> & { type_learn: ListenStepType; data: Content };

const hasRightText = ({ answer_text_1 }: Content) => !!answer_text_1;
const hasAnswers = ({ answers }: Content) => !!answers?.some(Boolean);

/** Whether there is a word for each blank of the question. Each "_" is a blank. */
const fillsBlanks = (words: unknown[] = [], question = '') =>
  Array.from({ length: Math.max(1, question.split('_').length - 1) }).every((_, blank) =>
    plainText(String(words[blank] ?? '')),
  );

const wordsOf = (data: Content) =>
  Object.keys(data)
    .filter((key) => key.includes('answer_text'))
    .map((key) => data[key]);

/**
 * For each step type, whether a step has all the content needed to finish it. Types that aren't listed are
 * never played.
 */
const CAN_BE_ENDED: { [Type in ListenStepType]?: (data: Content) => boolean } = {
  NGHE_HIEU_1: ({ answer_image_1 }) => !!answer_image_1,
  NGHE_HIEU_2: hasRightText,
  NGHE_HIEU_3: hasRightText,
  NGHE_HIEU_4: (data) => fillsBlanks(wordsOf(data), data.question),
  NGHE_HIEU_5: hasRightText,
  NGHE_HIEU_6: hasRightText,
  NGHE_HIEU_7: hasRightText,
  NGHE_HIEU_8: hasRightText,
  SUMMARY_1: hasRightText,
  SUMMARY_2: hasRightText,
  NGHE_THUC_TE_2: hasAnswers,
  NGHE_THUC_TE_3: ({ video }) => !!video,
  NGHE_THUC_TE_4: hasAnswers,
  NGHE_THUC_TE_5: hasAnswers,
  NGHE_THUC_TE_6: hasAnswers,
  NGHE_THUC_TE_7: ({ answers, question }) => fillsBlanks(answers, question),
  NGHE_THUC_TE_8: hasAnswers,
};

const isPlayable = (step: ListenStep<Content>): step is PlayableStep =>
  !!step.type_learn && !!step.data && !!CAN_BE_ENDED[step.type_learn]?.(step.data);

/** The steps that the learner can finish. The lesson skips the others. */
export const playableSteps = ({ lesson_data = [] }: ListeningLesson) =>
  (lesson_data as ListenStep<Content>[]).filter(isPlayable);
