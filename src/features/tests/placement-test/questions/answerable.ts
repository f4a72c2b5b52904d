import type { LevelTestQuestion } from '../records';

/** Whether the learner can answer it: nobody could get past the others. */
export const isAnswerable = (question: LevelTestQuestion) => !!question.type;
