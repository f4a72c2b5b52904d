import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';

import type { LearnResult, LearnResultRequest, NudgeAction, NudgeSummaryRequest } from './actions';

const endPoints = {
  LEARN_RESULT: '/leaderboard/learn_result',
  SUMMARY_RESULT: '/communicate/nudge_summary_result',
  NUDGE_ACTION: '/communicate/nudge_action',
  SAVE_EMOTION_ANSWER: '/retention/emotion',
  SAVE_FEEDBACK: 'communicate/content_feedback',
} as const;

export const learnbroadEndPoints = {
  requestDataLearnResult: (data: LearnResultRequest) =>
    api.get<LearnResult | undefined>(endPoints.LEARN_RESULT, { ...data, ...guestDevice() }),

  requestDataSummaryResult: (data: NudgeSummaryRequest) => api.get(endPoints.SUMMARY_RESULT, data),
  requestRemindFriend: (data: NudgeAction) => api.put(endPoints.NUDGE_ACTION, data),

  /** The mood that the learner has picked, and later the reason for it. */
  saveEmotionAnswer: (data: { emotion_type: string; reason?: string }) =>
    api.post(endPoints.SAVE_EMOTION_ANSWER, data),

  /** One answer of the satisfaction survey. */
  saveFeedbackAnswer: (data: object) => api.post(endPoints.SAVE_FEEDBACK, data),
};
