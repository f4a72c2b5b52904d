/** The server composes these records, and only the screen that shows one looks into it. */
export interface SummaryRecord {
  /** The screen posts it back as it is. */
  tracking_data?: object;
  [field: string]: unknown;
}

/** The `type` of the reply's entry that fills each field of the summary. */
const ENTRY_TYPES = {
  speakSummary: 'SPEAK_SUMMARY',
  dailyRetentionSummary: 'DAILY_RETENTION_SUMMARY',
  weeklySummaryBottle: 'WEEKLY_RETENTION_SUMMARY',
  retentionSummaryBottle: 'RETENTION_SUMMARY_BOTTLE',
  returnGoal: 'RETURN_GOAL',
  retentionEmotion: 'RETENTION_EMOTION',
  notificationEnable: 'RETENTION_ENABLE_NOTIFICATION',
} as const;

/** What the return flow has to show: a record for each of its screens, or null. */
export type RetentionSummary = Record<keyof typeof ENTRY_TYPES, SummaryRecord | null>;

export interface SummaryEntry {
  type?: string;
  data?: unknown;
}

/** Of several entries of one type the first counts. */
export const summaryOf = (screens: SummaryEntry[]) =>
  Object.fromEntries(
    Object.entries(ENTRY_TYPES).map(([field, type]) => [
      field,
      screens.find((entry) => entry.type === type)?.data || null,
    ]),
  ) as RetentionSummary;
