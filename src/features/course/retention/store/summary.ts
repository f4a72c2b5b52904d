import type { RetentionSummary } from '../records';

/** The `type` of the reply's entry that fills each field of the summary. */
const ENTRY_TYPES: Record<keyof RetentionSummary, string> = {
  speakSummary: 'SPEAK_SUMMARY',
  dailyRetentionSummary: 'DAILY_RETENTION_SUMMARY',
  weeklySummaryBottle: 'WEEKLY_RETENTION_SUMMARY',
  retentionSummaryBottle: 'RETENTION_SUMMARY_BOTTLE',
  returnGoal: 'RETURN_GOAL',
  retentionEmotion: 'RETENTION_EMOTION',
  notificationEnable: 'RETENTION_ENABLE_NOTIFICATION',
};

export interface SummaryEntry {
  type?: string;
  data?: unknown;
}

/** Builds the summary from the reply's entries. If several have the same type, the first one counts. */
export const summaryOf = (screens: SummaryEntry[]) =>
  Object.fromEntries(
    Object.entries(ENTRY_TYPES).map(([field, type]) => [
      field,
      screens.find((entry) => entry.type === type)?.data || null,
    ]),
  ) as unknown as RetentionSummary;
