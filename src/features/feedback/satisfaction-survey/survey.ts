import type { Id } from '#/utils/id';

import type { PageKind, SatisfactionPage } from './records';
import type { SurveyAnswer } from './requests';

export type KnownPage = SatisfactionPage & { screen_type: PageKind };

/** The answer to a page: a level, yes or no, a text, or the code of a job. */
export type Answer = number | boolean | string;

interface Kind {
  /** The page's name in analytics. */
  name: string;
  /** The field in which the answer is sent. */
  field: Exclude<keyof SurveyAnswer, 'screen_type' | 'communicate_lesson_id'>;
}

export const KINDS: Record<PageKind, Kind> = {
  SATISFACTION_LEVEL: { name: 'feedback_satisfaction', field: 'level' },
  INTEREST_LEVEL: { name: 'feedback_interest', field: 'level' },
  DIFFICULTY_LEVEL: { name: 'feedback_difficulty', field: 'level' },
  IS_PRACTICAL_SCENARIO: { name: 'feedback_practical', field: 'is_practical_scenario' },
  IMPROVEMENT_FEEDBACK: { name: 'feedback_other', field: 'feedback' },
  JOB: { name: 'feedback_job', field: 'job' },
};

const isKnown = (page: SatisfactionPage): page is KnownPage =>
  Object.hasOwn(KINDS, page.screen_type ?? '');

/**
 * Whether the learner can answer a page. The page about the job has no buttons other than the jobs, so
 * without any jobs the learner couldn't continue.
 */
const hasAnswers = ({ screen_type, data = [] }: KnownPage) =>
  screen_type !== 'JOB' || data.some(({ answer }) => answer);

export interface SurveyState {
  pages: KnownPage[];
  index: number;
  /** The answers, by the index of their page. */
  answers: Record<number, Answer>;
}

export type SurveyEvent =
  | { type: 'answered'; answer: Answer }
  /** The server has saved the answer to this page. */
  | { type: 'saved'; index: number }
  | { type: 'back' };

/** Begins a survey. Pages that this app doesn't know, or that can't be answered, are left out. */
export const openSurvey = (screens: SatisfactionPage[] = []): SurveyState => ({
  pages: screens.filter(isKnown).filter(hasAnswers),
  index: 0,
  answers: {},
});

export function surveyReducer(state: SurveyState, event: SurveyEvent): SurveyState {
  const { pages, index, answers } = state;
  switch (event.type) {
    case 'answered':
      return { ...state, answers: { ...answers, [index]: event.answer } };
    case 'saved':
      // If the learner has gone back to another page meanwhile, they stay there.
      return event.index === index && index < pages.length - 1
        ? { ...state, index: index + 1 }
        : state;
    case 'back':
      return { ...state, index: Math.max(index - 1, 0) };
  }
}

/**
 * Builds what is sent to the server for an answer. An empty comment, or a job without a code, is sent as ''.
 */
export const toRecord = (kind: PageKind, lessonId: Id, answer: Answer = ''): SurveyAnswer => ({
  screen_type: kind,
  communicate_lesson_id: lessonId,
  [KINDS[kind].field]: answer,
});
