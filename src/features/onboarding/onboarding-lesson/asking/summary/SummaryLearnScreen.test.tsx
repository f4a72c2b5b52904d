import { act, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { press, renderLesson } from '#/features/lessons/lesson-base/render-lesson';
import { requestSaveResult } from '#/features/study/study-lessons/requests';
import { goBack, navigate } from '#/services/navigation';
import { actionRenderLearnfeed } from '#/store/flags';
import type { SavePayload } from '#/store/saves/save-progress';

import SummaryLearnScreen from './SummaryLearnScreen';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const level = { retention_ab_type: 'B' };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('asks whether the learner likes the app, unless they have already pressed the button to continue', () => {
  const step = {
    data: { data: { is_show_rate_app: true, elements: [{}, {}, {}] } },
    lesson_data: { lesson_id: 1 },
  };
  const isAsked = () => screen.queryByText(/Bạn có thích app/) !== null;
  renderLesson(SummaryLearnScreen, step, { level });
  pass(4000);
  expect(isAsked()).toBe(true);
  screen.unmount();

  const { fail, sent } = renderLesson(SummaryLearnScreen, step, { level });
  press('Tiếp tục');
  pass(5000);
  fail(requestSaveResult);
  pass(10_000);
  expect([sent(requestSaveResult).length, isAsked()]).toEqual([1, false]);
});

it('continues after ten seconds if the save hangs, and only once even if the save succeeds later', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const onNext = jest.fn();
  const { sent } = renderLesson(SummaryLearnScreen, { lesson_data: {}, onNext }, { level });
  press('Tiếp tục');
  pass(8900);
  expect(onNext).not.toHaveBeenCalled();
  pass(200);
  expect(onNext).toHaveBeenCalledTimes(1);

  const [save] = sent(requestSaveResult) as SavePayload<unknown>[];
  act(() => save?.onSentLate?.({}));
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('reloads the road only once, so that no popup in its reply is lost', () => {
  const { answer, sent } = renderLesson(SummaryLearnScreen, { lesson_data: {} }, { level: {} });
  press('Tiếp tục');
  expect(sent(actionRenderLearnfeed)).toHaveLength(1);
  answer(requestSaveResult, {});
  expect(sent(actionRenderLearnfeed)).toHaveLength(1);
});

it('continues once the learner is back, if another screen covered the summary when the save succeeded', () => {
  const onNext = jest.fn();
  const { answer } = renderLesson(SummaryLearnScreen, { lesson_data: {}, onNext }, { level });
  press('Tiếp tục');
  act(() => navigate('REGISTER_SCREEN'));
  answer(requestSaveResult, {});
  expect(onNext).not.toHaveBeenCalled();
  act(goBack);
  expect(onNext).toHaveBeenCalledTimes(1);
});
