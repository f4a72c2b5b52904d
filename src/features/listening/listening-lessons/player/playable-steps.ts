import type { ListeningLesson, ListenStep, ListenStepType } from '../records';

/** What decides whether a step can be played, whatever its kind. */
interface Content {
  question?: string;
  answers?: unknown[];
  video?: string;
  [field: string]: unknown;
}

export type PlayableStep = ListenStep<Content> & { type_learn: ListenStepType; data: Content };

const hasRightText = ({ answer_text_1 }: Content) => !!answer_text_1;
const hasAnswers = ({ answers }: Content) => !!answers?.some(Boolean);

/** Each "_" is a blank, and wants a word of its own. */
const fillsBlanks = (words: unknown[] = [], question = '') =>
  words.filter(Boolean).length >= Math.max(1, question.split('_').length - 1);

const wordsOf = (data: Content) =>
  Object.keys(data)
    .filter((key) => key.includes('answer_text'))
    .map((key) => data[key]);

/** What each kind can't be ended without. A kind that isn't here has nothing to play. */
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

/** The steps that the learner can play to their end. The lesson passes over the others. */
export const playableSteps = ({ lesson_data = [] }: ListeningLesson) =>
  (lesson_data as ListenStep<Content>[]).filter(isPlayable);
