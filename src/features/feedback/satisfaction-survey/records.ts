/** The kinds of page that the app knows. The first three ask for a level from 1 to 5. */
export type PageKind =
  | 'SATISFACTION_LEVEL'
  | 'INTEREST_LEVEL'
  | 'DIFFICULTY_LEVEL'
  | 'IS_PRACTICAL_SCENARIO'
  | 'IMPROVEMENT_FEEDBACK'
  | 'JOB';

export interface SatisfactionPage {
  /** A newer server may know kinds that this app doesn't. */
  screen_type?: PageKind | (string & {});
  /** The question, with markup. */
  title?: string;
  /** What the faces are about. */
  description?: string;
  /** The jobs to choose from. */
  data?: { answer?: string; submit_answer?: string }[];
}

/** What the server wants to ask the learner after a lesson, and its thanks. */
export interface SatisfactionSurvey {
  screens?: SatisfactionPage[];
  summary_title?: string;
  summary_description?: string;
}
