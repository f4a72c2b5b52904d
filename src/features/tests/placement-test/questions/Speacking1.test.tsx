import { act, fireEvent, screen } from '@testing-library/react-native';

import { settings } from '#/constants/settings';
import { fake } from '#/media/microphone/fake-microphone';
import { recorder } from '#/media/microphone/recorder';
import { noteTake } from '#/media/microphone/unheard';
import { pass, press, renderWithMic } from '#/media/record-buttons/render-with-mic';
import type { SpeechCheckResult } from '#/media/speech/types';
import type { PermissionStatus } from '#/platform/microphone/mic-permission';
import { serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';

import { scramble } from '../../../../../server/core/scramble';
import type { LevelTestTabProps } from '../records';
import { Speacking1 } from './Speacking1';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('#/platform/microphone/microphone', () =>
  jest.requireActual('#/media/microphone/fake-microphone'),
);
jest.mock('#/platform/microphone/microphone-files', () => ({
  keepRecording: async () => 'file',
  dropRecording: () => {},
}));
jest.mock('#/platform/files/form-file', () => ({
  addFile: async (form: FormData, field: string, { name }: { name: string }) =>
    form.append(field, name),
}));

beforeEach(() => {
  jest.useFakeTimers();
  fake.reset();
  noteTake(true);
  jest.mocked(transmit).mockReset();
});
afterEach(() => {
  recorder.cancel();
  jest.useRealTimers();
});

Object.assign(settings, { API_PRONOUNCE: 'https://score.test' });

const onSubmit = jest.fn();

function show(told: Partial<LevelTestTabProps> = {}, permission: PermissionStatus = 'granted') {
  onSubmit.mockReset();
  renderWithMic(
    <Speacking1
      data={{ question_id: 5, type: 'speaking1', question: 'Well–known, old-time.  It’s so. No.' }}
      onSubmit={onSubmit}
      isComplete={false}
      isAdvance={false}
      isShowPopUp={false}
      {...told}
    />,
    permission,
  );
}

const serveCheck = (record: SpeechCheckResult) => serve(scramble(settings.KEY_XOR_ENCODE, record));
const isDisabled = (name: string) =>
  screen.getByRole('button', { name }).props.accessibilityState.disabled;
const forms = () =>
  jest
    .mocked(transmit)
    .mock.calls.map(([{ body }]) =>
      Object.fromEntries(body as unknown as Iterable<[string, string]>),
    );

async function speak() {
  await press();
  await act(async () => fake.say(1));
  await pass(1600);
  await press();
  await pass(200);
}

it('submits the score of the last try, and doesn’t count a failed check as a try', async () => {
  show();
  expect(isDisabled('Câu tiếp theo')).toBe(true);
  serveCheck({ success: true, total_score: 0.8 });
  await speak();
  screen.getByText('Đã thu âm \nBạn còn 1 lần thử lại');

  serveCheck({ success: false, status: 429 });
  await speak();
  screen.getByText('Đã có lỗi xảy ra. Thử lại.');
  serveFailure();
  await speak();
  expect([isDisabled('Ghi âm'), isDisabled('Câu tiếp theo')]).toEqual([false, false]);

  serveCheck({ success: true, total_score: 0.5 });
  await speak();
  screen.getByText('Đã thu âm');
  expect(isDisabled('Ghi âm')).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Câu tiếp theo' }));
  expect(onSubmit.mock.calls).toEqual([[{ question_id: 5, type: 'speaking1', scored: 0.5 }]]);
  expect(forms()).toHaveLength(4);
  expect(forms()[0]).toMatchObject({
    'text-refs': "Well known, old-time It's so. No.",
    'audio-file': 'audio.wav',
  });
});

it('records for seven seconds, counted from when the microphone is open', async () => {
  fake.opening = () => new Promise((resolve) => setTimeout(resolve, 2000));
  show();
  serveCheck({ success: true, total_score: 0.8 });
  await press();
  await pass(2000);
  for (let second = 0; second < 7; second++) {
    expect(fake.listening).toBeDefined();
    await act(async () => fake.say(1));
    await pass(1000);
  }
  await pass(200);
  expect(fake.listening).toBeUndefined();
  expect(isDisabled('Câu tiếp theo')).toBe(false);
});

it('lets the learner continue when the microphone doesn’t open', async () => {
  fake.opening = () => Promise.reject(new Error('taken'));
  show({ isComplete: true });
  await press();
  await pass(100);
  fireEvent.press(screen.getByRole('button', { name: 'Hoàn thành' }));
  expect(onSubmit).toHaveBeenCalledWith({ question_id: 5, type: 'speaking1', scored: 0 });
});

it('lets a learner who has refused the microphone continue', () => {
  show({}, 'blocked');
  fireEvent.press(screen.getByRole('button', { name: 'Câu tiếp theo' }));
  expect(onSubmit).toHaveBeenCalledWith({ question_id: 5, type: 'speaking1', scored: 0 });
});

it('lets the learner skip the next question after two failed checks in a row, until one succeeds', async () => {
  const maySkipNext = async () => {
    await speak();
    screen.unmount();
    show();
    return !isDisabled('Câu tiếp theo');
  };
  show();
  serveFailure();
  expect(await maySkipNext()).toBe(false);
  serveCheck({ success: false, status: 429 });
  expect(await maySkipNext()).toBe(true);
  serveCheck({ success: true, total_score: 0.8, result: [{ score: 0.8, letters: [] }] });
  expect(await maySkipNext()).toBe(false);
});

it('announces harder questions to a strong learner before it submits the last answer', async () => {
  show({ isComplete: true, isShowPopUp: true });
  serveCheck({ success: true, total_score: 0.8 });
  await speak();
  fireEvent.press(screen.getByRole('button', { name: 'Câu tiếp theo' }));
  await pass(1000);
  screen.getByText('Tuyệt vời!');
  expect(onSubmit).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Tiếp tục' }));
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
