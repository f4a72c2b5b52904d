import type { Ref } from 'react';

export interface GlobalReportHandle {
  /** Brings the sheet up. */
  collapse(): void;
  handleClose(): void;
  /** Keeps the learner's last recording for the next report. */
  handleSetDataFromOutside(record: { user_audio?: string }): void;
}

export interface GlobalReportProps {
  ref?: Ref<GlobalReportHandle>;
  screenName?: string;
  feature?: string;
  /** The screenshot's address, or what holds it. */
  imageUri?: string | { current?: string | null };
  /** Where the learner is in the lesson; another step has other problems to pick from. */
  step?: unknown;
  /** Goes along with the report, as JSON. */
  customAddonText?: unknown;
}

export const GlobalReport = (_: GlobalReportProps) => null;
