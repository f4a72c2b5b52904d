import { act, fireEvent, screen } from '@testing-library/react-native';
import { createElement } from 'react';

import { pass } from '#/components/testing/render-in-host';
import { renderLesson } from '#/features/lessons/render-lesson';
import {
  onRequestGetListen,
  onRequestResultFinishLearn,
  onSaveResultLearnListen,
} from '#/features/listening/store/actions';
import { MediaPlayer } from '#/platform/playback/media-player';

import ListeningScreen from '../player/ListeningScreen';
import type { ListenStepProps } from '../step';

// Tests can't load code on demand.
jest.mock('../player/ListenStep', () => {
  const { default: steps } = jest.requireActual('./steps');
  return {
    loadStepsAhead() {},
    ListenStep: (step: ListenStepProps) => createElement(steps[step.type_learn], step),
  };
});
jest.mock('#/features/feedback/GlobalReport', () => ({ GlobalReport: () => null }));
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.mock('#/media/global-audio');

const TEXTS = ['One', 'Two', 'Three', 'Four'];
const data = {
  question: '_, _',
  audio: 'a.mp3',
  ...Object.fromEntries(TEXTS.map((text, place) => [`answer_text_${place + 1}`, text])),
};
const step = (type_learn: string, id: number) => ({ type_learn, id, data });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const press = (...names: string[]) =>
  names.forEach((name) => fireEvent.press(screen.getByRole('button', { name })));

it('counts the longest run of steps that were right at once', () => {
  const { answer, sent } = renderLesson(
    ListeningScreen,
    { lessonId: 5, course_stage_id: 2 },
    { level: {} },
  );
  const codes = ['NGHE_HIEU_2', 'NGHE_HIEU_3', 'NGHE_HIEU_4', 'SUMMARY_1'];
  answer(onRequestGetListen, { turn_play: 7, lesson_data: codes.map(step) });

  act(() => screen.UNSAFE_getAllByType(MediaPlayer)[0]!.props.onEnd?.());
  pass(0);
  press('One');
  pass(3000);

  for (const [place, text] of TEXTS.entries()) {
    const row = () => screen.getAllByRole('button', { name: /^(One|Two|Three|Four)$/ });
    const placeOf = () => row().indexOf(screen.getByRole('button', { name: text }));
    const up = { nativeEvent: { actionName: 'up' } };
    while (placeOf() > place) fireEvent(screen.getByText(text), 'accessibilityAction', up);
  }
  press('Kiểm tra', 'Câu tiếp theo');
  pass(1000);

  press('Two', 'One', 'Kiểm tra', 'Làm lại', 'One', 'Two', 'Kiểm tra', 'Tiếp tục');
  pass(1000);
  press('One');
  pass(2000);

  expect(sent(onSaveResultLearnListen).map((save) => save?.data)).toMatchObject([
    { score: 100, type_learn: 'NGHE_HIEU_2', course_lesson_detail_id: 0 },
    { score: 100, type_learn: 'NGHE_HIEU_3', course_lesson_detail_id: 1 },
    { score: 70, type_learn: 'NGHE_HIEU_4', course_lesson_detail_id: 2 },
    { score: 100, type_learn: 'SUMMARY_1', course_lesson_detail_id: 3 },
  ]);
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
