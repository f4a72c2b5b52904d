import type { Id } from '#/utils/id';

import type { PageKind, SatisfactionPage } from './records';
import type { SurveyAnswer } from './requests';

export type KnownPage = SatisfactionPage & { screen_type: PageKind };

/** A level, yes or no, a text, or a job. */
export type Answer = number | boolean | string;

interface Kind {
  /** As analytics know the page. */
  name: string;
  /** The field that its answer is sent in. */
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

/** A choice among no jobs would end the survey: it has no button of its own. */
const hasAnswers = ({ screen_type, data = [] }: KnownPage) =>
  screen_type !== 'JOB' || data.some(({ answer }) => answer);

export interface SurveyState {
  pages: KnownPage[];
  index: number;
  /** By the page's index. */
  answers: Record<number, Answer>;
}

export type SurveyEvent =
  | { type: 'answered'; answer: Answer }
  /** The server has the answer to this page. */
  | { type: 'saved'; index: number }
  | { type: 'back' };

/** Pages that this app doesn't know, or that can't be answered, are left out. */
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
      // The learner may have gone back meanwhile.
      return event.index === index && index < pages.length - 1
        ? { ...state, index: index + 1 }
        : state;
    case 'back':
      return { ...state, index: Math.max(index - 1, 0) };
  }
}

/** What the server is sent. A comment may be empty, and a job may have no code. */
export const toRecord = (kind: PageKind, lessonId: Id, answer: Answer = ''): SurveyAnswer => ({
  screen_type: kind,
  communicate_lesson_id: lessonId,
  [KINDS[kind].field]: answer,
});
