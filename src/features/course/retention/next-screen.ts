import { SCREEN_NAME } from '#/constants/route-names';

import type { RetentionSummary } from './records';

/** The screen that shows each record. */
const SCREENS = {
  speakSummary: SCREEN_NAME.OPEN_MOUTH_SCREEN,
  dailyRetentionSummary: SCREEN_NAME.STUDY_TIME_COUNTER_SCREEN,
  weeklySummaryBottle: SCREEN_NAME.SET_GOAL_SCREEN,
  returnGoal: SCREEN_NAME.SET_GOAL_SCREEN,
  retentionEmotion: SCREEN_NAME.RETENTION_EMOTION_SCREEN,
  retentionSummaryBottle: SCREEN_NAME.WAVE_SCREEN,
} as const;

type Shown = keyof typeof SCREENS;

/** The records that may follow a screen of the flow. The first one that exists is shown next. */
export type WaysOn = readonly Shown[];

export function nextScreen(summary: RetentionSummary, ways: WaysOn) {
  const field = ways.find((each) => summary[each]);
  return field && SCREENS[field];
}
