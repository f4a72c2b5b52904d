import { SCREEN_NAME } from '#/constants/route-names';

import type { RetentionSummary } from './records';

/** The screen that opens for each record. */
const SCREENS = {
  speakSummary: SCREEN_NAME.OPEN_MOUTH_SCREEN,
  dailyRetentionSummary: SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN,
  weeklySummaryBottle: SCREEN_NAME.SET_GOAL_SCREEN,
  returnGoal: SCREEN_NAME.SET_GOAL_SCREEN,
  retentionEmotion: SCREEN_NAME.RETENTION_EMOTION_SCREEN,
  retentionSummaryBottle: SCREEN_NAME.WAVE_SCREEN,
} as const;

type Shown = keyof typeof SCREENS;

/**
 * Records of the return flow, in order of preference. The screen of the first one that exists opens next.
 */
export type WaysOn = readonly Shown[];

export function nextScreen(summary: RetentionSummary, ways: WaysOn) {
  const field = ways.find((each) => summary[each]);
  return field && SCREENS[field];
}
