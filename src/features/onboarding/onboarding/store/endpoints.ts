import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';
import type { LearningPathResult } from '#/store/app-requests/onboarding';

import type { HomeEntryResponse, OnboardingStageQuestion } from './actions';

const endPoints = {
  LEARNING_PATH: '/onboarding/stage',
  HOME_ENTRY_SCREEN: '/communicate/home_entry_screen',
} as const;

export const onboardingEndPoints = {
  getDataOnboarding: () => api.get<OnboardingStageQuestion[]>(endPoints.LEARNING_PATH),

  learningPath: (data: object) =>
    api.post<LearningPathResult>(endPoints.LEARNING_PATH, { api_version: 'v3', ...data }),

  /** A learner who has nothing to come back to gets no list at all. */
  async requestHomeEntryScreen(data: object) {
    // The screens post that record back as it came.
    const reply = await apiKeepingNulls('tracking_data.*').get<
      Partial<HomeEntryResponse> | undefined
    >(endPoints.HOME_ENTRY_SCREEN, { device_id: GlobalVariable.deviceId, ...data });
    return { ...reply, data: { ...reply.data, screens: reply.data?.screens ?? [] } };
  },
};
