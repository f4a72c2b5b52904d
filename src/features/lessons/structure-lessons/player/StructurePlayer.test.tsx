import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import {
  LESSON,
  line,
  paramsInFront,
  press,
  renderLesson,
  stack,
} from '#/features/lessons/lesson-base/render-lesson';
import { pauseAudio } from '#/media/global-audio';
import { navigationRef } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';

import { createPhrase, requestResultStruct } from '../requests';
import StructPhraseScreen from '../screens/StructPhraseScreen';
import type { StructureStep } from './StructureStep';

// Jest hoists this call above the imports, so the factory has to require `View` itself. The mock
// hands its props to the view, where `step` reads them.
jest.mock('./StructureStep', () => {
  const { View } = jest.requireActual('react-native');
  return { StructureStep: (given: object) => <View testID="step" given={given} /> };
});
jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: () => null,
}));
jest.mock('#/media/global-audio');

// Without clearing, calls of `pauseAudio` from an earlier test could satisfy the last check of the
// swipe test.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/**
 * Undefined when no step is shown, for example after the last one, although the type doesn't say
 * so.
 */
const step = (): ComponentProps<typeof StructureStep> =>
  screen.queryByTestId('step', { includeHiddenElements: true })?.props.given;

const DRILL = { type: 'LEARN_ARRANGE_STRUCTURE_1', data: { answers: ['I', 'am'] } };

/**
 * Extra parameters are spread last, so an explicit `level_id: undefined` replaces the 3.
 */
function open(data_detail: unknown[][], params = {}) {
  const lesson = renderLesson(StructPhraseScreen, { level_id: 3, ...params });
  lesson.answer(createPhrase, { data_detail, turn_play: 7 });
  return lesson;
}

/**
 * Stores the streak before `onNext`, so that the lesson finds it when the step ends.
 */
function endStep(run = 0) {
  step().totalCorrect.current = run;
  act(() => step().onNext());
}

it.each([
  [{}, 'HOC_MOI', 3],
  [{ isRelearn: true }, 'HOC_LAI', 3],
  [{ level_id: undefined }, 'HOC_MOI', 1],
])(
  'posts the longest streak of a lesson opened with %j, as %s, then replaces the lesson with the finish screen',
  (params, kind, level_id) => {
    // The empty group adds no step, so three calls of `endStep` finish the lesson.
    const { sent, answer } = open([[DRILL, DRILL], [], [DRILL]], params);
    // The expected 3 is the highest of these streaks, neither the last one nor their sum.
    [3, 0, 2].forEach((run) => endStep(run));
    expect(sent(requestResultStruct).map((request) => request?.data)).toEqual([
      {
        type_learn: 'STRUCTURE',
        level_id,
        consecutive_correct_answers: 3,
        turn_play: 7,
        leaderboard_activity_learn_type: kind,
      },
    ]);
    answer(requestResultStruct, [{ word_vi: 'Tôi là' }]);
    expect(stack()).toEqual(['BOTTOM_TAB', 'FINISH_LEARN_STRUCT']);
    expect(paramsInFront()).toEqual({ data: [{ word_vi: 'Tôi là' }], turnPlay: 7, level_id });
  },
);

it('retries only the result if posting it has failed', () => {
  const { sent, fail } = open([[DRILL, DRILL]]);
  [1, 2].forEach((run) => endStep(run));
  fail(requestResultStruct);
  // The lesson stays at its last position without a step, so the learner doesn't have to repeat
  // anything.
  expect([step(), line()]).toEqual([undefined, '2/2']);
  press('Thử lại');
  const [first, second] = sent(requestResultStruct);
  expect(second?.data).toEqual(first?.data);
  expect([sent(createPhrase).length, step()]).toEqual([1, undefined]);
});

it.each([
  ['Học tiếp', ['BOTTOM_TAB', 'FINISH_LEARN_STRUCT']],
  ['Tạm dừng', ['BOTTOM_TAB']],
])(
  'stays open while it asks whether to stop, even if the result arrives, until the learner presses "%s"',
  (choice, routes) => {
    const { answer } = open([[DRILL]]);
    endStep();
    press('Dừng học');
    // The result arrives while the question is open, so the finish screen has to wait for the
    // choice.
    answer(requestResultStruct, []);
    expect(stack()).toEqual(['BOTTOM_TAB', LESSON]);
    press(choice);
    expect(stack()).toEqual(routes);
  },
);

it('posts nothing, stops all sounds and reloads the road when it is swiped away', () => {
  const { sent } = open([[DRILL]]);
  // Taken before the pop, because the step can't be queried afterwards. Calling it late must not
  // post a result.
  const { onNext } = step();
  act(() => navigationRef.dispatch(StackActions.pop()));
  act(onNext);
  expect(sent(requestResultStruct)).toEqual([]);
  expect(pauseAudio).toHaveBeenCalled();
  expect(sent(reloadRoad())).toHaveLength(1);
});

// For instance, the image step's true answer "b.png" isn't among its answers.
it.each([
  { type: 'LEARN_NEW_STRUCTURE', data: { answers: ['a'] } },
  { type: 'LEARN_INSTRUCTION_STRUCTURE' },
  { type: 'LEARN_ARRANGE_STRUCTURE_2', data: { answers: [] } },
  { type: 'LEARN_CHOOSE_IMAGE_STRUCTURE', data: { answers: ['a.png'], true_answer: 'b.png' } },
  { type: 'LEARN_CHOOSE_WORD_STRUCTURE', data: { true_answer: 'a' } },
  { type: 'LEARN_CHOOSE_MULTIPLE_STRUCTURE', data: { answers: ['a'], true_answers: ['b'] } },
  {},
])('skips the unplayable step %j, and fails if the lesson contains nothing else', (record) => {
  const { answer } = open([[record]]);
  press('Thử lại');
  // The retry brings the same record plus a playable one. The line says "1/1", so skipped steps
  // don't count towards the total.
  answer(createPhrase, { data_detail: [[record, DRILL]] });
  expect([step().record, line()]).toEqual([DRILL, '1/1']);
});
