import { act, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { micPermissionRef, toastRef } from '#/components/overlay-refs';
import { fake } from '#/media/microphone/fake-microphone';
import { recorder } from '#/media/microphone/recorder';
import * as device from '#/platform/device';
import { micPermission } from '#/platform/microphone/mic-permission';

import { countSpeak } from './count-speak';
import { MicComponent, type MicProps } from './MicComponent';
import { pass, press, renderWithMic } from './render-with-mic';

jest.mock('#/platform/microphone/microphone', () =>
  jest.requireActual('#/media/microphone/fake-microphone'),
);
jest.mock('#/platform/microphone/microphone-files', () => ({
  keepRecording: async () => 'file',
  dropRecording: () => {},
}));
jest.mock('#/platform/device', () => ({ __esModule: true, osName: 'android' }));
jest.mock('./count-speak', () => ({ countSpeak: jest.fn() }));

const changeState = (state: AppStateStatus) =>
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state));

beforeEach(() => {
  jest.useFakeTimers();
  fake.reset();
  jest.mocked(countSpeak).mockClear();
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: () => {} } as never);
});
afterEach(() => {
  recorder.cancel();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** A button that can be pressed, and what it has handed over. */
async function show(props: MicProps = {}, status: Parameters<typeof renderWithMic>[1] = 'granted') {
  const heard: unknown[] = [];
  const { actions, hold } = renderWithMic(
    <MicComponent
      isSleep={false}
      onStatusRecordingChange={(isOn) => heard.push(isOn)}
      onRecordingComplete={(uri) => heard.push(uri)}
      {...props}
    />,
    status,
  );
  await pass(100);
  return { heard, actions, hold };
}

async function startSpeaking() {
  await press();
  await act(async () => fake.say(1));
}

const label = () => screen.getByRole('button').props.accessibilityLabel;

it('records from the first sound on, holds an early stop, and hands over the file', async () => {
  const { heard } = await show();
  await press();
  expect(label()).toBe('Ghi âm');
  await press();
  await act(async () => fake.say(1));
  expect(label()).toBe('Dừng ghi âm');

  await pass(400);
  await press();
  await pass(1000);
  expect(heard).toEqual([true]);
  expect(fake.listening).toBeDefined();
  await pass(300);
  expect(heard).toEqual([true, false, 'file']);
  expect(fake.listening).toBeUndefined();
  expect(label()).toBe('Ghi âm');
  expect(countSpeak).toHaveBeenCalledTimes(1);
});

it('hands over nothing when the microphone fails, also not at the time of the automatic stop', async () => {
  const { heard } = await show({ timeAutoStop: 3000 });
  fake.opening = async () => {
    throw new Error('In use');
  };
  await press();
  await pass(5000);
  expect(heard).toEqual([true, false]);

  fake.reset();
  await startSpeaking();
  await pass(3200);
  expect(heard).toEqual([true, false, true, false, 'file']);
});

it('hands over nothing when the recorder gives no file', async () => {
  const { heard } = await show({ timeAutoStop: 3000 });
  await startSpeaking();
  recorder.cancel();
  await pass(3200);
  expect(heard).toEqual([true, false]);
  expect(label()).toBe('Ghi âm');
});

it('ends by itself with what it has heard when the microphone falls silent', async () => {
  const { heard } = await show();
  await startSpeaking();
  await pass(3200);
  expect(heard).toEqual([true, false, 'file']);
  expect(label()).toBe('Ghi âm');
});

it('leaves the microphone without a word when it goes', async () => {
  const { heard } = await show();
  await startSpeaking();
  screen.unmount();
  await pass(10_000);
  expect(heard).toEqual([true]);
  expect(fake.listening).toBeUndefined();
});

it('drops a take when a window opens above it, and begins none there', async () => {
  const { heard, hold } = await show();
  await startSpeaking();
  hold(true);
  await pass(5000);
  expect(heard).toEqual([true, false]);
  expect(fake.listening).toBeUndefined();
  // The learner has allowed the microphone only now.
  await press();
  await pass(5000);
  expect(heard).toEqual([true, false]);

  hold(false);
  await startSpeaking();
  await pass(2000);
  await press();
  hold(true);
  await pass(200);
  expect(heard).toEqual([true, false, true, false, 'file']);
});

it.each([
  ['android', [true, false, 'file']],
  ['ios', [true]],
])('when the app leaves the foreground on %s', async (osName, expected) => {
  jest.replaceProperty(device, 'osName', osName);
  const { heard } = await show();
  await startSpeaking();
  act(() => changeState('background'));
  await pass(300);
  expect(heard).toEqual(expected);
});

it('goes on when the custom action of a press throws', async () => {
  const { heard } = await show({
    onPressCustomMic() {
      throw new Error('Broken');
    },
  });
  await startSpeaking();
  await pass(2000);
  await press();
  await pass(200);
  expect(heard).toEqual([true, false, 'file']);
});

describe('without a known permission', () => {
  it.each([
    ['read', null],
    ['request', 'denied'],
  ] as const)('tells when the system fails to answer (%s)', async (question, status) => {
    const onShow = jest.fn();
    const detach = toastRef({ onShow });
    jest.spyOn(micPermission, question).mockRejectedValue(new Error('The system is busy.'));
    const { heard } = await show({}, status);
    await press();
    expect(onShow).toHaveBeenCalledTimes(1);
    expect(heard).toEqual([]);
    detach();
  });

  it('only asks what it is', async () => {
    const { heard, actions } = await show({}, null);
    jest.spyOn(micPermission, 'read').mockResolvedValue('granted');
    await press();
    expect(heard).toEqual([]);
    expect(actions.map(({ type }) => type)).toContain('CHECK_PERMISSION_MIC');
    await press();
    expect(heard).toEqual([true]);
  });

  it('records in the same press when the learner allows it, and makes ready once', async () => {
    jest.spyOn(micPermission, 'request').mockResolvedValue('granted');
    const init = jest.spyOn(recorder, 'init');
    const { heard } = await show({}, 'denied');
    await press();
    expect(heard).toEqual([true]);
    expect(init).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['denied', 1],
    ['blocked', 0],
    ['unavailable', 1],
  ] as const)('says so when it is %s', async (status, asked) => {
    const request = jest.spyOn(micPermission, 'request').mockResolvedValue(status);
    const onAsk = jest.fn();
    const detach = micPermissionRef({ onAsk, onOpenSettings: () => {} });
    const { heard } = await show({}, status);
    await press();
    expect(request).toHaveBeenCalledTimes(asked);
    expect(onAsk).toHaveBeenCalledTimes(status === 'unavailable' ? 0 : 1);
    expect(heard).toEqual([]);
    detach();
  });
});
