import { act, fireEvent, screen } from '@testing-library/react-native';

import { frontParams, renderRoute, stack, wait } from '#/components/testing/render-route';
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { requestSaveResult } from '#/features/study/study-lessons/requests';
import { GlobalVariable } from '#/services/global-variable';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

import AIListMissionScreen from './AIListMissionScreen';
import AITalkingSummaryScreen from './AITalkingSummaryScreen';
import ModalDeliberatePractice from './ModalDeliberatePractice';

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('replaces the invitation to guided practice with the lesson when the learner accepts', async () => {
  const lesson = { lesson_id: 7, lesson_type: 'PRACTICE' };
  renderRoute(MODAL_NAME.MODAL_DELIBERATE_PRACTICE, ModalDeliberatePractice, { data: { lesson } });
  fireEvent.press(screen.getByRole('button', { name: 'Trải nghiệm ngay' }));
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', 'PRACTICE_STACK']);
  expect(frontParams()).toEqual({ data: lesson });
});

it('closes only the invitation, even if "Để sau" is pressed twice', async () => {
  const beneath = [SCREEN_NAME.SITUATION_HOME_SCREEN];
  renderRoute(MODAL_NAME.MODAL_DELIBERATE_PRACTICE, ModalDeliberatePractice, {}, beneath);
  const later = screen.getByRole('button', { name: 'Để sau' });
  act(() => [later, later].forEach((each) => fireEvent.press(each)));
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB', ...beneath]);
});

it.each([true, false])(
  'saves a finished talk only if it was a step of a lesson: %s',
  (isFromLearnfeed) => {
    const dispatch = jest.spyOn(store, 'dispatch');
    GlobalVariable.deviceId = 'phone';
    const step = { lesson_id: 1, lesson_turn_play: 2, lesson_detail_id: 3 };
    renderRoute(SCREEN_NAME.AI_TALKING_SUMMARY_SCREEN, AITalkingSummaryScreen, {
      isFromLearnfeed,
      lessonData: step,
    });
    const save = requestSaveResult({ data: { ...step, device_id: 'phone' } });
    const saves = dispatch.mock.calls.filter(([action]) => requestSaveResult.match(action));
    expect(saves).toEqual(isFromLearnfeed ? [[save]] : []);
    dispatch.mockRestore();
  },
);

it.each([
  [SCREEN_NAME.AI_LIST_MISSION_SCREEN, AIListMissionScreen, 'Quay lại'],
  [SCREEN_NAME.AI_TALKING_SUMMARY_SCREEN, AITalkingSummaryScreen, 'Kết thúc'],
  [MODAL_NAME.MODAL_DELIBERATE_PRACTICE, ModalDeliberatePractice, 'Để sau'],
])('opens %s without parameters, and lets the learner leave', async (name, Screen, way) => {
  renderRoute(name, Screen);
  fireEvent.press(screen.getByRole('button', { name: way }));
  await wait();
  expect(stack()).toEqual(['BOTTOM_TAB']);
});
