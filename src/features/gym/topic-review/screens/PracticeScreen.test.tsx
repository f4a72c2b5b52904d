/*
 * Tests the exercise screen with a bare view in place of the real exercise. That view keeps the
 * props it was given, so a test ends an exercise by calling its `toNextModule`. The `open` helper
 * renders the screen, answers its first request and gives access to the saves. The tests then let
 * these saves succeed or fail by hand, in the order they need, and check the navigation stack
 * after each step.
 */
import { act, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { requestEndFlow } from '#/features/course/retention/requests';
import {
  line,
  LESSON,
  paramsInFront,
  renderLesson,
  stack,
} from '#/features/lessons/lesson-base/render-lesson';

import type { Exercise } from '../exercises/Exercise';
import { requestPracticeExercise, submitPractice } from '../requests';
import PracticeScreen from './PracticeScreen';

// Jest moves this call above the imports, so the factory has to load `View` itself.
jest.mock('../exercises/Exercise', () => {
  const { View } = jest.requireActual('react-native');
  return { Exercise: (given: object) => <View testID="exercise" given={given} /> };
});
jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: () => null,
}));
jest.mock('#/media/global-audio');
// Fixed insets let the screen render without a provider around it, while the rest of the library
// stays real.
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const shuffled = (practice_detail_id: number) => ({
  practice_detail_id,
  type: 'SHUFFLE_SENTENCE',
  data: { words: ['Hi'] },
});

/**
 * The reply has three entries, but the middle one has a type that the app can't play. It is
 * filtered out, which leaves two exercises and a progress of "1/2".
 */
function open(params = {}, level = {}) {
  const practice = renderLesson(PracticeScreen, params, { level });
  practice.answer(requestPracticeExercise, {
    turn_play: 4,
    practice_details: [shuffled(11), { type: 'SOMETHING_NEW' }, shuffled(12)],
  });
  return { ...practice, saves: () => practice.sent(submitPractice) };
}

/**
 * Reads the props anew at each call, so it gives the exercise that is shown at that moment.
 */
const exercise = (): ComponentProps<typeof Exercise> => screen.getByTestId('exercise').props.given;
const endExercise = () => act(async () => exercise().toNextModule());

it('shows the points once all saves have ended, even if one has failed', async () => {
  const dataPracticeGpt = { topic_id: 7, avatar: 'a.png' };
  const { sent, saves } = open({ data: { topic_id: 7, dataPracticeGpt } });
  expect(sent(requestPracticeExercise)[0]?.data).toEqual({ topic_id: 7, type: 1 });
  expect(line()).toBe('1/2');

  // Kept so that the same exercise can report its end twice. The second call must neither skip
  // exercise 12 nor add a save.
  const first = exercise();
  await endExercise();
  await act(async () => first.toNextModule());
  expect(line()).toBe('2/2');
  act(() => saves()[0]?.onFail?.({}));
  await endExercise();
  // Exercise 11 comes twice because its first save failed, and it is sent again when the last
  // exercise has ended.
  expect(saves().map((save) => save?.data)).toEqual([
    { practice_detail_id: 11, turn_play: 4 },
    { practice_detail_id: 12, turn_play: 4 },
    { practice_detail_id: 11, turn_play: 4 },
  ]);

  // The save of exercise 12 has succeeded, but the second try for 11 is still open, so the lesson
  // stays in front. A second failure also counts as an end, and the points follow.
  await act(async () => saves()[1]?.onSuccess?.(undefined));
  expect(stack()).toEqual(['BOTTOM_TAB', LESSON]);
  await act(async () => saves()[2]?.onFail?.({}));
  expect(stack()).toEqual(['BOTTOM_TAB', 'USER_PRACTICE_ADD_EXP_SCREEN']);
  expect(paramsInFront()).toEqual({ topicId: 7, turnPlay: 4, dataPracticeGpt });
});

it('reviews the first topic if the route names none', () => {
  const { sent } = open();
  expect(sent(requestPracticeExercise)[0]?.data).toEqual({ topic_id: 1, type: 1 });
});

// Both types are "B" and no save is ever answered. So this shows that the energy plans win over
// the return flow, and that they don't wait for the saves.
it('goes back without showing the points if the learner gets plans that fit their energy', async () => {
  open({}, { learning_energy_ab_type: 'B', retention_ab_type: 'B' });
  await endExercise();
  await endExercise();
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

it('opens the return flow after the last save, and goes back if that flow fails to load', async () => {
  const { sent, saves, fail } = open({}, { retention_ab_type: 'B' });
  await endExercise();
  await endExercise();
  // Nothing may be asked about the return flow while saves are open, because the answer depends on
  // them.
  expect(sent(requestEndFlow)).toEqual([]);
  await act(async () => saves().forEach((save) => save?.onSuccess?.(undefined)));
  expect(sent(requestEndFlow)).toHaveLength(1);
  await act(async () => fail(requestEndFlow));
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
