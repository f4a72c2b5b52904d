import { appListeners, changeAppState } from '#/components/testing/fake-app-state';
import { showError } from '#/components/toasts/toast-facade';
import { microphone } from '#/platform/microphone/microphone';
import { dropRecording, keepRecording } from '#/platform/microphone/microphone-files';
import { oneVoice } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';

import { fake } from './fake-microphone';
import { recorder, RecorderOptions } from './recorder';
import { noteTake } from './unheard';

jest.mock('#/platform/microphone/microphone', () => jest.requireActual('./fake-microphone'));
jest.mock('#/platform/microphone/microphone-files');
jest.mock('#/services/tracking');
jest.mock('#/components/toasts/toast-facade');
jest.mock('./unheard');

let files = 0;

beforeEach(() => {
  jest.useFakeTimers();
  fake.reset();
  jest.mocked(showError).mockClear();
  jest.mocked(noteTake).mockClear();
  jest.mocked(dropRecording).mockReset();
  jest.mocked(keepRecording).mockImplementation(async () => `file-${(files += 1)}`);
});
afterEach(() => {
  recorder.cancel();
  changeAppState('active');
  jest.useRealTimers();
});

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const lastFile = () => Buffer.from(jest.mocked(keepRecording).mock.lastCall![0]);

async function record() {
  await recorder.start();
  fake.say(1, 2);
  const file = recorder.stop();
  await pass(150);
  return file;
}

it('makes a 16 kHz mono WAV file, including the sound that still arrives after the stop', async () => {
  await recorder.start();
  fake.say(1, -2);
  const stopping = recorder.stop();
  fake.say(300);
  await pass(149);
  fake.say(400);
  await pass(1);
  await expect(stopping).resolves.toMatch('file-');
  expect(fake.listening).toBeUndefined();

  const file = lastFile();
  expect(file.toString('latin1', 0, 4)).toBe('RIFF');
  expect(file.readUInt32LE(4)).toBe(file.length - 8);
  expect(file.toString('latin1', 8, 16)).toBe('WAVEfmt ');
  const format = [20, 22, 32, 34].map((at) => file.readUInt16LE(at));
  expect(format).toEqual([1, 1, 2, 16]);
  expect([file.readUInt32LE(24), file.readUInt32LE(28)]).toEqual([16_000, 32_000]);
  expect(file.toString('latin1', 36, 40)).toBe('data');
  expect(file.readUInt32LE(40)).toBe(8);
  expect([44, 46, 48, 50].map((at) => file.readInt16LE(at))).toEqual([1, -2, 300, 400]);
});

it.each([
  ['before', 0],
  ['right after', 100],
])(
  'closes the microphone if the learner presses Home %s the end of a take, because Android runs no timer then',
  async (_, after) => {
    await recorder.start();
    fake.say(1);
    if (!after) changeAppState('background');
    const stopping = recorder.stop();
    if (after) {
      await pass(after);
      expect(fake.listening).toBeDefined();
      changeAppState('background');
    }
    await expect(stopping).resolves.toMatch('file-');
    expect(fake.listening).toBeUndefined();
    expect(appListeners.size).toBe(0);
  },
);

it('never hands out an older recording when a new one has failed', async () => {
  await record();
  fake.opening = async () => {
    throw new Error('No microphone');
  };
  await expect(recorder.start()).rejects.toThrow('No microphone');
  await expect(recorder.stop()).rejects.toThrow('Nothing was being recorded');

  fake.reset();
  const next = `file-${files + 1}`;
  await expect(record()).resolves.toBe(next);
});

it('closes a microphone that opens after the stop, and only then opens it again', async () => {
  let open = () => {};
  fake.opening = () => new Promise<void>((resolve) => (open = resolve));
  const first = recorder.start();
  await pass(0);
  await expect(recorder.stop()).rejects.toThrow();

  const second = recorder.start();
  const heard = jest.fn();
  const forget = recorder.onData(heard);
  await pass(0);
  fake.opening = async () => {};
  open();
  await Promise.all([first, second]);
  fake.say(5);
  expect(heard).toHaveBeenCalledTimes(1);
  forget();
});

it('leaves a recording alone when another button prepares or starts the next one', async () => {
  recorder.init({ ...RecorderOptions, wavFile: 'first.wav' });
  await recorder.start();
  fake.say(1);
  recorder.init({ ...RecorderOptions, wavFile: 'second.wav' });
  await expect(recorder.start()).rejects.toThrow('already');
  fake.say(2);
  const stopping = recorder.stop();
  await pass(150);
  await stopping;
  expect(lastFile().readUInt32LE(40)).toBe(4);
  expect(jest.mocked(keepRecording).mock.lastCall![1]).toBe('first.wav');
});

it('reports a microphone that falls silent, and still returns what was recorded', async () => {
  const onLost = jest.fn();
  const forget = recorder.onLost(onLost);
  await recorder.start();
  await pass(2900);
  fake.say(1);
  await pass(2900);
  expect(onLost).not.toHaveBeenCalled();
  await pass(100);
  expect(onLost).toHaveBeenCalledTimes(1);
  const stopping = recorder.stop();
  await pass(150);
  await expect(stopping).resolves.toMatch('file-');
  forget();
});

it.each([
  ['nothing was heard', 'nói ngắn quá', () => {}],
  [
    "the file can't be saved",
    'Không lưu được',
    () => {
      fake.say(1);
      jest.mocked(keepRecording).mockRejectedValueOnce(new Error('The disk is full'));
    },
  ],
])('returns no file, and tells the learner why, when %s', async (_, told, speak) => {
  await recorder.start();
  speak();
  const stopping = recorder.stop();
  stopping.catch(() => {});
  await pass(150);
  await expect(stopping).rejects.toThrow();
  expect(jest.mocked(showError).mock.calls).toEqual([
    [expect.objectContaining({ title: expect.stringContaining(told) })],
  ]);
});

it('reports a microphone that does not open in time, and closes it if it opens later', async () => {
  const onLost = jest.fn();
  const forget = recorder.onLost(onLost);
  let open = () => {};
  fake.opening = () => new Promise<void>((resolve) => (open = resolve));
  const starting = recorder.start();
  await pass(3000);
  expect(onLost).toHaveBeenCalledTimes(1);
  await expect(recorder.stop()).rejects.toThrow('Nothing was heard');
  open();
  await starting;
  await pass(0);
  expect(fake.listening).toBeUndefined();
  forget();
});

it('can record again ten seconds after an opening that hangs', async () => {
  fake.opening = () => new Promise(() => {});
  void recorder.start();
  await pass(3000);
  recorder.cancel();
  fake.reset();
  await pass(10_000);
  await expect(record()).resolves.toMatch('file-');
});

const failing = (name: string, after: number) => () =>
  new Promise<void>((_, fail) => setTimeout(fail, after, Object.assign(new Error(), { name })));

it.each([
  { name: 'is busy', opening: failing('NotReadableError', 0), told: ['Không bật được'] },
  { name: 'is unplugged', opening: failing('NotFoundError', 0), told: ['Không tìm thấy'] },
  { name: 'fails after a long wait', opening: failing('Error', 5000), told: ['Không bật được'] },
  { name: 'opens and stays mute', told: ['Không bật được'] },
  { name: 'is lost after the first word', isHeard: true, told: [] },
  {
    name: 'fails after the recording was cancelled',
    opening: failing('Error', 500),
    isLeft: true,
    told: [],
  },
])(
  'shows the right error, if any, when the microphone $name',
  async ({ opening, isHeard, isLeft, told }) => {
    if (opening) fake.opening = opening;
    recorder.start().catch(() => {});
    await pass(100);
    if (isHeard) fake.say(1);
    if (isLeft) recorder.cancel();
    await pass(10_000);
    // Stops the recorder after the loss, as the record buttons do.
    recorder.stop().catch(() => {});
    await pass(150);
    expect(jest.mocked(showError).mock.calls.flat()).toMatchObject(
      told.map((text) => ({ title: expect.stringContaining(text) })),
    );
    expect(jest.mocked(noteTake).mock.calls).toEqual(told.map(() => [false]));
  },
);

it('deletes all but the last ten recordings', async () => {
  const made = [];
  for (let count = 0; count < 12; count++) made.push(await record());
  const dropped = jest.mocked(dropRecording).mock.calls.map(([address]) => address);
  expect(dropped.slice(-2)).toEqual(made.slice(0, 2));
});

it('reports a microphone that fails to close, and can record again', async () => {
  jest.spyOn(microphone, 'open').mockResolvedValueOnce(() => Promise.reject(new Error('Busy')));
  await recorder.start();
  recorder.cancel();
  await expect(record()).resolves.toMatch('file-');
  expect(jest.mocked(trackingError).mock.calls).toEqual([
    [{ error_type: 'mic_stop_fail', widget_name: 'Error: Busy' }],
  ]);
});

describe('while the microphone is closing', () => {
  const closeWithin = (ms: number) => {
    fake.closing = () => new Promise((resolve) => setTimeout(resolve, ms));
  };

  it.each([
    ['keeps voices silent until it has closed', 400, 400],
    ['keeps voices silent for a second at most', 60_000, 1000],
  ])('%s', async (_, closing, wait) => {
    closeWithin(closing);
    await recorder.start();
    fake.say(1);
    const stopping = recorder.stop();
    await pass(150 + wait - 1);
    expect(oneVoice.isListening()).toBe(true);
    await pass(1);
    expect(oneVoice.isListening()).toBe(false);
    await expect(stopping).resolves.toMatch('file-');
    // Lets the microphone close before the next test.
    await pass(closing);
  });

  it('keeps voices silent if the next take has already begun', async () => {
    closeWithin(400);
    await recorder.start();
    recorder.cancel();
    const next = recorder.start();
    await pass(400);
    await next;
    expect(oneVoice.isListening()).toBe(true);
    fake.closing = async () => {};
    recorder.cancel();
    await pass(0);
    expect(oneVoice.isListening()).toBe(false);
  });
});
