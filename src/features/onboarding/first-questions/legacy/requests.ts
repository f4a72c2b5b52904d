import { installFacts } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { insist } from '#/store/recall';
import { request } from '#/store/request';
import { store } from '#/store/store';

import type { LearningPathResult } from '../records';
import { getDataOnboardingSuccess, type OnboardingStageQuestion } from '../store/actions';

const PATH = '/onboarding/stage';

/** An answer of the legacy onboarding. The learner's job is sent as "age". */
export type OnboardingAnswer = {
  question_symbol: 'username' | 'level' | 'age' | 'motivation';
  answer?: string;
};

/** Loads the questions of the legacy onboarding into the store. */
export const getDataOnboarding = request('GET_DATA_ONBOARDING', {
  send: () => api.get<OnboardingStageQuestion[] | undefined>(PATH),
  retry: insist(),
  give: () => undefined,
  keep(questions) {
    store.dispatch(getDataOnboardingSuccess({ value: questions ?? [] }));
  },
  replaces: 'all',
});

/**
 * Sends the answers, together with facts about the device and where the install came from. The reply is the
 * learning path.
 */
export const sendOnboardingAnswer = request('SEND_ONBOARDING_ANSWER', {
  send: async (data: { device_id?: string; onboarding_answers: OnboardingAnswer[] }) =>
    api.post<LearningPathResult>(PATH, {
      api_version: 'v3',
      ...data,
      ...(await installFacts()),
    }),
  retry: insist(),
});
