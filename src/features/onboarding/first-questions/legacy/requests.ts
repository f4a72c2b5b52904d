import { put } from 'redux-saga/effects';

import { installFacts } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { insist } from '#/store/recall';
import { request } from '#/store/request';

import type { LearningPathResult } from '../records';
import { getDataOnboardingSuccess, type OnboardingStageQuestion } from '../store/actions';

const PATH = '/onboarding/stage';

/** In the order username, level, age, motivation; the job travels as "age". */
export type OnboardingAnswer = {
  question_symbol: 'username' | 'level' | 'age' | 'motivation';
  answer?: string;
};

/** The answer is in the slice. */
export const getDataOnboarding = request('GET_DATA_ONBOARDING', {
  run: insist(() => api.get<OnboardingStageQuestion[] | undefined>(PATH), {
    give: () => undefined,
    *keep(questions) {
      yield put(getDataOnboardingSuccess({ value: questions ?? [] }));
    },
  }),
  replaces: 'all',
});

/** With the answers goes where the install came from. */
export const sendOnboardingAnswer = request('SEND_ONBOARDING_ANSWER', {
  run: insist(async (data: { device_id?: string; onboarding_answers: OnboardingAnswer[] }) =>
    api.post<LearningPathResult>(PATH, {
      api_version: 'v3',
      ...data,
      ...(await installFacts()),
    }),
  ),
});
