/*
 * Checks the record button from press to result against a fake microphone. The button's callbacks
 * append to one list, `heard`, so each expectation covers both which callbacks ran and in what
 * order. Time is fake and moves only through `pass`, which lets the tests step over the guard
 * against fast presses and the wait for a silent microphone.
 */
import { act, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { fake } from '#/media/microphone/fake-microphone';
import { recorder } from '#/media/microphone/recorder';
import { pass, press, renderWithMic } from '#/media/record-buttons/render-with-mic';

import { MicComponent2, type MicComponent2Handle } from './MicComponent2';

jest.mock('#/platform/microphone/microphone', () =>
  jest.requireActual('#/media/microphone/fake-microphone'),
);
jest.mock('#/platform/microphone/microphone-files', () => ({
  keepRecording: async () => 'file',
  dropRecording: () => {},
}));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/media/record-buttons/count-speak', () => ({ countSpeak: () => {} }));

const ref = createRef<MicComponent2Handle>();
let heard: unknown[];
let cover: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  fake.reset();
  heard = [];
  // `cover` acts as another screen opening above the button.
  ({ cover } = renderWithMic(
    <MicComponent2
      ref={ref}
      onMicPressCustom={() => heard.push('begins')}
      onStatusRecordingChange={(isOn) => heard.push(isOn)}
      onRecordFinish={(uri) => heard.push(uri)}
      handleRecordError={() => heard.push('no file')}
    />,
    'granted',
  ));
});
afterEach(() => {
  // The recorder is shared by the whole module, so a take left running would carry over into the
  // next test.
  recorder.cancel();
  jest.useRealTimers();
});

async function speak() {
  await press();
  await act(async () => fake.say(1));
  // Moves past the guard, so that a following press counts.
  await pass(400);
}

const refuse = async () => {
  throw new Error('In use');
};

it('hands over a short take at the second press, and ignores presses that come too fast', async () => {
  await press();
  // This press follows at once and is ignored; otherwise it would end the take and `heard` would
  // already contain false.
  await press();
  await act(async () => fake.say(1));
  expect(heard).toEqual(['begins', true]);
  screen.getByText('Đang thu...');
  await pass(400);
  await press();
  await pass(200);
  expect(heard).toEqual(['begins', true, false, 'file']);
});

it.each([
  ['does not open', () => (fake.opening = refuse), false],
  ['stays mute', () => {}, false],
  [
    'is still opening at the second press',
    () => (fake.opening = () => new Promise(() => {})),
    true,
  ],
])('shows an error and is ready again when the microphone %s', async (_, prepare, isStopped) => {
  // The mock is shared by the three cases, and their calls would add up without this.
  jest.mocked(showError).mockClear();
  prepare();
  await press();
  if (isStopped) {
    await pass(400);
    await press();
  }
  // Long enough for a take without sound to be given up.
  await pass(4000);
  expect(heard).toEqual(['begins', true, false, 'no file']);
  expect(showError).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(/Đang thu|Nhấn để dừng/)).toBeNull();
  expect(screen.getByRole('button')).toBeEnabled();
});

it.each([
  ['`handleStopNow` is called', () => ref.current?.handleStopNow()],
  ['the button unmounts', () => screen.unmount()],
  ['another screen opens above the button', () => cover()],
])('discards the take and frees the microphone when %s', async (_, end) => {
  await speak();
  act(end);
  await pass(1000);
  // The false shows that the take ended. Neither 'file' nor 'no file' follows, even after a
  // second, because a discarded take reports no result.
  expect(heard).toEqual(['begins', true, false]);
  expect(fake.listening).toBeUndefined();
});
