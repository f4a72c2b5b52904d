import { createAction } from '@reduxjs/toolkit';

import type { LearningPathResult } from '../records';

export interface OnboardingStageAnswer {
  answer?: string;
  /** The code that is stored and sent when the learner chooses this answer. */
  submit_answer?: string;
  thumbnail?: string;
  /** The jobs of the learners who are offered this answer. Only the motivation question uses it. */
  motivation_object?: string[] | string;
}

/** A question of the legacy onboarding. The server sends four, in the order name, level, job, motivation. */
export interface OnboardingStageQuestion {
  question?: string;
  data?: OnboardingStageAnswer[];
}

export const onboardingAnswerUsername = createAction<{ username: string }>(
  'ONBOARDING_ANSWER_USERNAME',
);
export const getDataOnboardingSuccess = createAction<{ value: OnboardingStageQuestion[] }>(
  'GET_DATA_ONBOARDING_SUCCESS',
);
export const saveDataLearningPath = createAction<{ value: LearningPathResult | null }>(
  'SAVE_DATA_LEARNING_PATH',
);
