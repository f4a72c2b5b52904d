import { act, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { fake } from '#/media/microphone/fake-microphone';
import { recorder } from '#/media/microphone/recorder';
import { pass, press, renderWithMic } from '#/media/record-buttons/render-with-mic';

import { MicComponentComplete } from './MicComponentComplete';
import { MicComponentRolePlay } from './MicComponentRolePlay';
import type { JudgedMicHandle } from './use-judged-take';

jest.mock('#/platform/microphone/microphone', () =>
  jest.requireActual('#/media/microphone/fake-microphone'),
);
jest.mock('#/platform/microphone/microphone-files', () => ({
  keepRecording: async () => 'file',
  dropRecording: () => {},
}));
jest.mock('#/components/toasts/toast-facade');

const ref = createRef<JudgedMicHandle>();
const onRecordFinish = jest.fn();
const handleRecordError = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  fake.reset();
  jest.clearAllMocks();
});
afterEach(() => {
  recorder.cancel();
  jest.useRealTimers();
});

it.each([
  ['role-play', MicComponentRolePlay],
  ['chat', MicComponentComplete],
])('the button of a %s stays busy after a take until its parent resets it', async (_, Mic) => {
  const host = { onRecordFinish, handleRecordError };
  renderWithMic(<Mic ref={ref} {...host} />, 'granted');
  await press();
  screen.getByText('đang thu...');
  await act(async () => fake.say(1));
  await pass(2000);
  screen.getByText('Nhấn để dừng');
  await press();
  await pass(5000);
  expect(onRecordFinish.mock.calls).toEqual([['file']]);
  screen.getByText('đang xử lý...');

  act(() => ref.current?.handleUpdateToastWaiting(false));
  expect(screen.queryByText('đang xử lý...')).toBeNull();
  expect(screen.getByLabelText('Ghi âm')).toBeEnabled();

  await press();
  await pass(500);
  await press();
  await pass(500);
  expect(handleRecordError).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('Ghi âm')).toBeEnabled();
});

it('shows what was heard, and whether it was right', async () => {
  renderWithMic(<MicComponentRolePlay ref={ref} onRecordFinish={onRecordFinish} />, 'granted');
  act(() => ref.current?.handleShowStatus(true, '', false));
  screen.getByText('...');
  screen.getByLabelText('Sai');
  act(() => ref.current?.handleShowStatus(true, 'Tea, please.', true));
  screen.getByText('Tea, please.');
  screen.getByLabelText('Đúng');
});
