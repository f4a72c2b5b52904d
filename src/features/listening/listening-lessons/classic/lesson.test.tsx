/*
 * Plays a whole lesson of four steps and checks what it sends to the server: one score per step,
 * then the longest streak. The server's replies are given by hand and time is moved with fake
 * timers, so each step must be finished, and its pauses passed, before the next one is pressed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { renderLesson } from '#/features/lessons/lesson-base/render-lesson';
import { MediaPlayer } from '#/platform/playback/media-player';

import ListeningScreen from '../player/ListeningScreen';
import {
  onRequestGetListen,
  onRequestResultFinishLearn,
  onSaveResultLearnListen,
} from '../requests';
import type { ListenStepProps } from '../step';

// Jest can't load code on demand, so this mock imports all steps directly.
jest.mock('../player/ListenStep', () => {
  // The mock factory is hoisted above the imports, so it has to require what it needs itself.
  const { createElement } = jest.requireActual('react');
  const { default: steps } = jest.requireActual('./steps');
  return {
    loadStepsAhead() {},
    ListenStep: (step: ListenStepProps) => createElement(steps[step.type_learn], step),
  };
});
jest.mock('#/features/feedback/reports-and-surveys/GlobalReport', () => ({
  GlobalReport: () => null,
}));
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.mock('#/media/global-audio');

/**
 * Every answer of a step contains the step's letter, because the next step is already rendered and must not
 * be confused with it.
 */
const step = (type_learn: string, letter: string) => ({
  type_learn,
  id: letter,
  data: {
    question: '_, _',
    audio: 'a.mp3',
    answer_text_1: `${letter}1`,
    answer_text_2: `${letter}2`,
    answer_text_3: `${letter}3`,
    answer_text_4: `${letter}4`,
  },
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Takes the first match, because the step in play is rendered before the one that follows it.
 */
const press = (...names: string[]) =>
  names.forEach((name) => fireEvent.press(screen.getAllByRole('button', { name })[0]!));

it('reports the longest streak of steps that were right at the first try', async () => {
  const { answer, sent } = renderLesson(
    ListeningScreen,
    { lessonId: 5, course_stage_id: 2 },
    { level: {} },
  );
  answer(onRequestGetListen, {
    turn_play: 7,
    lesson_data: [
      step('NGHE_HIEU_2', 'a'),
      step('NGHE_HIEU_3', 'b'),
      step('NGHE_HIEU_4', 'c'),
      step('SUMMARY_1', 'd'),
    ],
  });

  act(() => screen.UNSAFE_getAllByType(MediaPlayer)[0]!.props.onEnd?.());
  pass(0);
  press('a1');
  pass(3000);
  pass(1000);

  // Sorts from the top down: once b1 is in place 0, only places 1 to 3 are left. The rows are read
  // anew before each move, since every move changes their order.
  for (const [place, text] of ['b1', 'b2', 'b3', 'b4'].entries()) {
    const rows = () => screen.getAllByText(/^b\d$/).map(({ props }) => props.children);
    const up = { nativeEvent: { actionName: 'up' } };
    while (rows().indexOf(text) > place) {
      fireEvent(screen.getByText(text), 'accessibilityAction', up);
    }
  }
  press('Kiểm tra', 'Câu tiếp theo');
  pass(1000);

  // The first check has the two words in the wrong order, the second in the right one. That costs
  // 30 points, hence the 70 below, and breaks the streak.
  press('c2', 'c1', 'Kiểm tra', 'Làm lại', 'c1', 'c2', 'Kiểm tra', 'Tiếp tục');
  pass(1000);

  press('d1');
  pass(2000);
  // The lesson is finished on the server only after the saves have succeeded, so they are answered
  // here.
  await act(async () => {
    sent(onSaveResultLearnListen).forEach((save) => save?.onSuccess?.({}));
  });

  expect(sent(onSaveResultLearnListen).map((save) => save?.data)).toMatchObject([
    {
      score: 100,
      type_learn: 'NGHE_HIEU_2',
      course_lesson_detail_id: 'a',
      course_stage_lesson_id: 5,
      turn_play: 7,
    },
    { score: 100, type_learn: 'NGHE_HIEU_3', course_lesson_detail_id: 'b' },
    { score: 70, type_learn: 'NGHE_HIEU_4', course_lesson_detail_id: 'c' },
    { score: 100, type_learn: 'SUMMARY_1', course_lesson_detail_id: 'd' },
  ]);
  // The streak runs 1, 2 for the first two steps, falls to 0 at the third and ends at 1, so the
  // longest is 2.
  expect(sent(onRequestResultFinishLearn).map((finish) => finish?.data)).toEqual([
    {
      course_stage_id: 2,
      course_stage_lesson_id: 5,
      turn_play: 7,
      level_mission_user_id: null,
      consecutive_correct_answers: 2,
    },
  ]);
});
