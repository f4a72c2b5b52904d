/*
 * Checks the survey's logic as plain functions, without rendering a screen. A survey opened from
 * mixed server pages is the shared starting state, and each case folds its events through the
 * reducer from there. The last group checks which field of the record carries the answer for
 * several kinds of page.
 */
import { openSurvey, surveyReducer, toRecord, type SurveyEvent } from './survey';

/**
 * Three of the seven pages remain, so the indexes in the cases below run from 0 to 2. Neither page
 * about the job survives: one has an entry without an `answer`, the other has no `data`.
 */
const survey = openSurvey([
  { screen_type: 'SATISFACTION_LEVEL' },
  { screen_type: 'OF_A_NEWER_SERVER' },
  {},
  { screen_type: 'IMPROVEMENT_FEEDBACK' },
  { screen_type: 'JOB', data: [{}] },
  { screen_type: 'JOB' },
  { screen_type: 'IS_PRACTICAL_SCENARIO' },
]);

const answered = (answer: number | string | boolean) => ({ type: 'answered', answer }) as const;
const saved = (index: number) => ({ type: 'saved', index }) as const;
const back = { type: 'back' } as const;

it("leaves out pages that the app doesn't know, and the question about the job if there are no jobs to choose from", () => {
  expect(survey.pages.map(({ screen_type }) => screen_type)).toEqual([
    'SATISFACTION_LEVEL',
    'IMPROVEMENT_FEEDBACK',
    'IS_PRACTICAL_SCENARIO',
  ]);
});

it.each<[string, SurveyEvent[], number, object]>([
  [
    'keeps every answer when the learner goes back',
    [answered(4), saved(0), answered('a'), back],
    0,
    [4, 'a'],
  ],
  [
    'stays on the page to which the learner went back while an answer was being saved',
    [saved(0), back, saved(1)],
    0,
    [],
  ],
  [
    'stays on the last page after its answer',
    [saved(0), saved(1), answered(false), saved(2)],
    2,
    { 2: false },
  ],
  ['stays on the first page after Back', [back], 0, []],
])('%s', (_, events, index, answers) => {
  const end = events.reduce(surveyReducer, survey);
  expect(end.index).toBe(index);
  // Spreading an array gives an object keyed by index, so `[4, 'a']` becomes `{ 0: 4, 1: 'a' }`,
  // and `[]` becomes `{}`.
  expect(end.answers).toEqual({ ...answers });
});

it.each([
  ['DIFFICULTY_LEVEL', 5, { level: 5 }],
  ['IS_PRACTICAL_SCENARIO', false, { is_practical_scenario: false }],
  ['IMPROVEMENT_FEEDBACK', undefined, { feedback: '' }],
  ['JOB', 'DEV', { job: 'DEV' }],
] as const)('sends the answer on a page of type %s (%j) as %j', (kind, answer, field) => {
  expect(toRecord(kind, 503, answer)).toEqual({
    screen_type: kind,
    communicate_lesson_id: 503,
    ...field,
  });
});
