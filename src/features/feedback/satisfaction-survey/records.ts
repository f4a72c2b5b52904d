/** The kinds of pages that the app knows. The first three ask for a level from 1 to 5. */
export type PageKind =
  | 'SATISFACTION_LEVEL'
  | 'INTEREST_LEVEL'
  | 'DIFFICULTY_LEVEL'
  | 'IS_PRACTICAL_SCENARIO'
  | 'IMPROVEMENT_FEEDBACK'
  | 'JOB';

export interface SatisfactionPage {
  /** A newer server may send kinds that this app doesn't know. */
  screen_type?: PageKind | (string & {});
  /** The question, which may contain markup. */
  title?: string;
  /** What the learner rates with the faces. */
  description?: string;
  /** The jobs to choose from. */
  data?: { answer?: string; submit_answer?: string }[];
}

/** The questions that the server wants to ask after a talk, and the texts that thank the learner. */
export interface SatisfactionSurvey {
  screens?: SatisfactionPage[];
  summary_title?: string;
  summary_description?: string;
}
