/*
 * Drives a rendered `MicComponent` against a fake microphone and fake timers, so that seconds of
 * recording pass at once. `show` renders a button and waits until it can be pressed. The tests
 * then press it, feed it sound with `fake.say` and move the clock with `pass`. What the component
 * reports lands in `heard` in order: true for a start, false for an end, and 'file' for a finished
 * recording. The recorder and the fake are shared by the tests, so they are reset around each one.
 */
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

// Puts the fake in place of the platform's microphone, so that `fake` controls what the recorder
// hears.
jest.mock('#/platform/microphone/microphone', () =>
  jest.requireActual('#/media/microphone/fake-microphone'),
);
// The 'file' in the expected lists comes from here.
jest.mock('#/platform/microphone/microphone-files', () => ({
  keepRecording: async () => 'file',
  dropRecording: () => {},
}));
// With `__esModule`, `import * as device` yields this very object, not a copy, so replacing
// `osName` in a test also reaches the code under test.
jest.mock('#/platform/device', () => ({ __esModule: true, osName: 'android' }));
jest.mock('./count-speak', () => ({ countSpeak: jest.fn() }));

/**
 * Calls each listener that was registered through the spy set up in `beforeEach`. Its `remove`
 * does nothing, so listeners that were removed are called too.
 */
const changeState = (state: AppStateStatus) =>
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, listener]) => listener(state));

beforeEach(() => {
  jest.useFakeTimers();
  fake.reset();
  // `countSpeak` is one mock for the whole file, and a test counts its calls.
  jest.mocked(countSpeak).mockClear();
  jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove: () => {} } as never);
});
afterEach(() => {
  // Some tests end in the middle of a recording, which would otherwise carry over into the next
  // test.
  recorder.cancel();
  // Also puts `osName` back after `replaceProperty`.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Renders a button that is ready to be pressed. `heard` collects everything that it reports. */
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
  // With `isSleep` false the button is hidden for 100 ms, and the reducer ignores a start until
  // then.
  await pass(100);
  return { heard, actions, hold };
}

/**
 * The press only opens the microphone. The first sound takes the button from "starting" to
 * "recording", and only then can a press stop it.
 */
async function startSpeaking() {
  await press();
  await act(async () => fake.say(1));
}

/**
 * `getByRole` throws if it finds several buttons, so this works only without the "Next" button.
 */
const label = () => screen.getByRole('button').props.accessibilityLabel;

it('records for at least 1.5 seconds, and then reports the file', async () => {
  const { heard } = await show();
  await press();
  // While the microphone is opening, the label still offers to record, and the second press has no
  // effect.
  expect(label()).toBe('Ghi âm');
  await press();
  await act(async () => fake.say(1));
  expect(label()).toBe('Dừng ghi âm');

  // Stop is pressed 400 ms after the first sound, so 1100 ms are left of the minimum of 1500.
  // After 1000 ms the microphone is still on; 300 ms later the file has arrived.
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

it('reports no file when the microphone fails, not even at the time of the automatic stop', async () => {
  const { heard } = await show({ timeAutoStop: 3000 });
  fake.opening = async () => {
    throw new Error('In use');
  };
  await press();
  // Longer than `timeAutoStop`: the failure has put the button back to idle and dropped its timer,
  // so nothing more is reported.
  await pass(5000);
  expect(heard).toEqual([true, false]);

  fake.reset();
  await startSpeaking();
  await pass(3200);
  expect(heard).toEqual([true, false, true, false, 'file']);
});

it('reports no file when the recorder has none', async () => {
  const { heard } = await show({ timeAutoStop: 3000 });
  await startSpeaking();
  // The button isn't told of this. It notices at the automatic stop, when there is no file to
  // report.
  recorder.cancel();
  await pass(3200);
  expect(heard).toEqual([true, false]);
  expect(label()).toBe('Ghi âm');
});

it('stops by itself when the microphone delivers no more sound, and reports what it recorded', async () => {
  const { heard } = await show();
  await startSpeaking();
  // Without `timeAutoStop` the reducer sets no timer, so this stop comes from outside it.
  await pass(3200);
  expect(heard).toEqual([true, false, 'file']);
  expect(label()).toBe('Ghi âm');
});

it('releases the microphone and reports nothing when it unmounts', async () => {
  const { heard } = await show();
  await startSpeaking();
  screen.unmount();
  await pass(10_000);
  // Not even the closing false is reported.
  expect(heard).toEqual([true]);
  expect(fake.listening).toBeUndefined();
});

it('drops a take that is still being recorded when a window opens', async () => {
  const { heard, hold } = await show();
  await startSpeaking();
  hold(true);
  await pass(5000);
  expect(heard).toEqual([true, false]);
  expect(fake.listening).toBeUndefined();
  // Simulates a recording that starts late: the learner has pressed before the window opened, but the
  // permission is granted only now.
  await press();
  await pass(5000);
  expect(heard).toEqual([true, false]);

  // This take lasts 2000 ms, past the minimum, so the press ends it at once. A window that opens
  // afterwards no longer drops it, and its file is still reported.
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
])(
  'stops on Android, but keeps recording on iOS, when the app goes to the background (%s)',
  async (osName, expected) => {
    jest.replaceProperty(device, 'osName', osName);
    const { heard } = await show();
    await startSpeaking();
    act(() => changeState('background'));
    // Far less than the 1500 ms minimum: that applies to a press, while going to the background
    // ends the recording right away.
    await pass(300);
    expect(heard).toEqual(expected);
  },
);

it('still records when `onPressCustomMic` throws', async () => {
  const { heard } = await show({
    onPressCustomMic() {
      throw new Error('Broken');
    },
  });
  // The callback runs at every press, so it throws both at the start and at the stop.
  await startSpeaking();
  await pass(2000);
  await press();
  await pass(200);
  expect(heard).toEqual([true, false, 'file']);
});

describe('without the microphone permission', () => {
  // A press with the unknown permission `null` leads to `read`, and one with 'denied' leads to
  // `request`. Either failure shows one toast and starts no recording.
  it.each([
    ['read', null],
    ['request', 'denied'],
  ] as const)('shows an error when `micPermission.%s` fails', async (question, status) => {
    const onShow = jest.fn();
    const detach = toastRef({ onShow });
    jest.spyOn(micPermission, question).mockRejectedValue(new Error('The system is busy.'));
    const { heard } = await show({}, status);
    await press();
    expect(onShow).toHaveBeenCalledTimes(1);
    expect(heard).toEqual([]);
    detach();
  });

  it('reads an unknown permission at the first press, and records at the second', async () => {
    const { heard, actions } = await show({}, null);
    jest.spyOn(micPermission, 'read').mockResolvedValue('granted');
    await press();
    expect(heard).toEqual([]);
    expect(actions.map(({ type }) => type)).toContain('CHECK_PERMISSION_MIC');
    await press();
    expect(heard).toEqual([true]);
  });

  it('starts recording as soon as the learner grants the permission', async () => {
    jest.spyOn(micPermission, 'request').mockResolvedValue('granted');
    const init = jest.spyOn(recorder, 'init');
    const { heard } = await show({}, 'denied');
    await press();
    expect(heard).toEqual([true]);
    // One press is enough: the recording follows the request without a second one.
    expect(init).toHaveBeenCalledTimes(1);
  });

  // The number is how often the system is asked. The mocked request answers with the same status,
  // so the permission is never granted. Our own window (`onAsk`) appears for 'denied' and
  // 'blocked', but not for 'unavailable'.
  it.each([
    ['denied', 1],
    ['blocked', 0],
    ['unavailable', 1],
  ] as const)(
    'does not record when the permission is %s, and requests it unless it is blocked',
    async (status, asked) => {
      const request = jest.spyOn(micPermission, 'request').mockResolvedValue(status);
      const onAsk = jest.fn();
      const detach = micPermissionRef({ onAsk, onOpenSettings: () => {} });
      const { heard } = await show({}, status);
      await press();
      expect(request).toHaveBeenCalledTimes(asked);
      expect(onAsk).toHaveBeenCalledTimes(status === 'unavailable' ? 0 : 1);
      expect(heard).toEqual([]);
      detach();
    },
  );
});
