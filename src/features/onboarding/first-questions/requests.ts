import { fetchTopics } from '#/features/course/learn-feed/fetch-topics';
import type { OnboardTopic } from '#/features/course/learn-feed/topics';
import { guestDevice, installFacts } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';
import { request } from '#/store/request';

import type { LearningPathResult, OnboardingAnswerItem, OnboardingQuestion } from './records';

export interface OnboardingAnswers {
  onboarding_answers: OnboardingAnswerItem[];
}

const isGuest = () => !GlobalVariable.accessToken;

const pathOf = (isOpen: boolean) => `/kivo/api/v2/${isOpen ? 'kivo-open/' : ''}onboarding`;

export const getOnboarding = request('GET_ONBOARDING', {
  send: (data: object) =>
    apiKeepingNulls('type').getLearn<OnboardingQuestion[]>(pathOf(isGuest()), {
      ...data,
      ...guestDevice(),
    }),
});

/**
 * Sends the answers, together with facts about the device and where the install came from. The reply is the
 * learning path.
 */
export const postOnboarding = request('POST_ONBOARDING', {
  async send(answers: OnboardingAnswers) {
    const data = { ...answers, ...(await installFacts()) };
    return isGuest()
      ? api.postLearn<LearningPathResult>(pathOf(true), { ...data, ...guestDevice() })
      : api.authPostLearn<LearningPathResult>(pathOf(false), data);
  },
});

/**
 * Loads the topics of the communication road. Only the onboarding topic is used, to find the learner's first
 * lesson.
 */
export const requestSituation = request('REQUEST_SITUATION', {
  send: fetchTopics<{ onboard_topic?: OnboardTopic }>,
  shape: (v) => v.object({ onboard_topic: v.optional(v.object({})) }),
  // A new request replaces any earlier one, so that only one reply opens the first lesson.
  replaces: 'all',
});
