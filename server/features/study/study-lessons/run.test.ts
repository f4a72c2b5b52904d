/** @jest-environment node */
import type { Learner } from '../../../core/learner';
import type { StudyStep } from './course/types';
import { beginRun, longestRow, passStep, reachStep, returnToStep } from './run';

/**
 * Ids run from 1 to 6, and steps 2, 4 and 5 are spoken. That leaves silent steps at the start, in
 * between and at the end.
 */
const steps = [undefined, 'two', undefined, 'four', 'five', undefined].map(
  (sentence, index): StudyStep => ({
    lesson_detail_id: index + 1,
    type: 'FLEXIBLE_PHRASE',
    data: {},
    expected: sentence ? [sentence] : undefined,
  }),
);

let learner: Learner;
let turn: number;
beforeEach(() => {
  learner = { id: 1, profile: { username: 'Lan' } };
  // This run only uses up a turn, so that `turn - 1` means a run that existed. None of its steps
  // is done, so the second call doesn't continue it.
  beginRun(learner, steps);
  turn = beginRun(learner, steps).turn;
});

const save = (id: number) => () => passStep(learner, { id, turn });
const take = (id: number) => () => reachStep(learner, { id, turn });
const saveOfEarlierRun = (id: number) => () => passStep(learner, { id, turn: turn - 1 });
const again = (id: number) => () => returnToStep(learner, steps[id - 1]!);

it.each([
  ['no save', [], ['two']],
  ['a take in the current step', [save(1), take(2)], ['two']],
  ['two saves, while the third is still missing', [save(1), save(2)], ['four']],
  ['a late save of an earlier step', [save(1), save(3), save(4), save(2)], ['five']],
  ['a late take of an earlier step', [save(2), save(4), take(2)], ['five']],
  ['a lost save, and a take in the next step', [save(3), take(5)], ['five']],
  ['a save of the previous run', [saveOfEarlierRun(4)], ['two']],
  ['a return to the step before', [save(4), again(4)], ['four']],
  ['the save of the last spoken step', [save(5)], []],
])('after %s, listens for the right sentence', (_, requests, expected) => {
  requests.forEach((request) => request());
  expect(learner.expected).toEqual(expected);
});

it('continues the run for a talk that belongs to it, and begins a new run for any other talk', () => {
  expect(returnToStep(learner, steps[5]!)).toBe(turn);
  // Id 9 isn't in the run, so the talk gets a run of its own.
  expect(returnToStep(learner, { ...steps[5]!, lesson_detail_id: 9 })).toBe(turn + 1);
});

it.each([
  ['at once', [], 2],
  ['after one more save', [save(3)], 3],
])('continues a run from an older data file %s', (_, requests, done) => {
  // Without `done`, `place` stands in for it, so two steps count as done. A save of step 3, at
  // index 2, then makes it max(2, 3) = 3.
  Object.assign(learner.studyRun!, { done: undefined, place: 2 });
  requests.forEach((request) => request());
  expect(beginRun(learner, steps)).toMatchObject({ turn, done });
});

it('finds the longest streak of right first tries in playing order, and counts each step once', () => {
  // By step, the tries are right, wrong, right, unknown, right, right, so the row goes 1, 0, 1, 1,
  // 2, 3. The second save of step 3 adds nothing.
  const saves = [[5, true], [1, true], [2, false], [3, true], [4], [3, true], [6, true]] as const;
  for (const [id, isRight] of saves) passStep(learner, { id, turn }, isRight);
  expect(longestRow(learner, turn)).toBe(3);
  expect(longestRow(learner, turn - 1)).toBe(0);
});
