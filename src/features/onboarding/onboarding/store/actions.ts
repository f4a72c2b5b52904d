import { createAction } from '@reduxjs/toolkit';

import type { HomeEntry } from '#/features/course/retention/store/actions';
import type { LearningPathResult } from '#/store/app-requests/onboarding';
import { requestAction, type RequestPayload } from '#/store/requests';

export interface OnboardingStageAnswer {
  answer?: string;
  /** What is stored and sent for it. */
  submit_answer?: string;
  thumbnail?: string;
  /** The jobs for which a motivation is offered. */
  motivation_object?: string[] | string;
}

/** In the server's order: name, level, job, motivation. */
export interface OnboardingStageQuestion {
  question?: string;
  data?: OnboardingStageAnswer[];
}

/** In the order username, level, age, motivation; the job travels as "age". */
export type OnboardingAnswer = {
  question_symbol: 'username' | 'level' | 'age' | 'motivation';
  answer: string;
};

export interface HomeEntryResponse {
  screens: HomeEntry[];
}

export const onboardingAnswerUsername = createAction<{ username: string }>(
  'ONBOARDING_ANSWER_USERNAME',
);
/** The answer is in the slice. */
export const getDataOnboarding = createAction<RequestPayload<void, void>>('GET_DATA_ONBOARDING');
export const getDataOnboardingSuccess = createAction<{ value: OnboardingStageQuestion[] }>(
  'GET_DATA_ONBOARDING_SUCCESS',
);
export const sendOnboardingAnswer = requestAction<
  { device_id?: string; onboarding_answers: OnboardingAnswer[] },
  LearningPathResult
>('SEND_ONBOARDING_ANSWER');
export const saveDataLearningPath = createAction<{ value: LearningPathResult | null }>(
  'SAVE_DATA_LEARNING_PATH',
);
/** Which screen comes first for a learner who is signed in. */
export const requestHomeEntryScreen = requestAction<object, HomeEntryResponse>('HOME_ENTRY_SCREEN');
