import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { showError } from '#/components/toasts/toast-facade';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { micPermissionReducer } from '#/media/microphone/slice';
import { serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import AiTalkingParagraphScreen from './AiTalkingParagraphScreen';
import AITalkingScreen from './AITalkingScreen';
import AITalkingUserScreen from './AITalkingUserScreen';

jest.mock('#/components/toasts/toast-facade');
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() =>
  startStore([{ slices: { ...flagSlices, micPermission: micPermissionReducer } }, learnFeed]),
);
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(transmit).mockResolvedValue({ status: 200, data: { status: 200 }, headers: {} });
});
afterEach(() => jest.useRealTimers());

const open = async (
  name: Parameters<typeof renderRoute>[0],
  Talk: ComponentType,
  params?: object,
) => {
  renderRoute(name, Talk, params);
  await wait(1000);
};

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await wait(1000);
}

it.each([
  ['AI_TALKING_SCREEN', AITalkingScreen],
  ['AI_TALKING_PARAGRAPH_SCREEN', AiTalkingParagraphScreen],
] as const)(
  'shows an error and closes %s if it was opened without parameters',
  async (name, Talk) => {
    await open(name, Talk);
    expect(showError).toHaveBeenCalledTimes(1);
    expect(stack()).toEqual(['BOTTOM_TAB']);
  },
);

it('lets the learner speak or leave, even if the tutor has no first message', async () => {
  await open('AI_TALKING_USER_SCREEN', AITalkingUserScreen);
  await wait(2000);
  expect(screen.getByRole('button', { name: 'Ghi âm' })).toBeEnabled();
  await press('Đóng');
  await press('Tạm dừng');
  expect(showError).not.toHaveBeenCalled();
  expect(stack()).toEqual(['BOTTOM_TAB']);
});

it("continues the plan's lesson when the learner leaves a follow-up talk", async () => {
  serve({ conversation_id: 56, messages: [] });
  const onNext = jest.fn();
  const lesson = { id: 55, fromLearningPlan: true, onNext };
  await open('AI_TALKING_PARAGRAPH_SCREEN', AiTalkingParagraphScreen, lesson);
  await press('Đóng');
  await press('Tạm dừng');
  expect(onNext).toHaveBeenCalledTimes(1);
});
