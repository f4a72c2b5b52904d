import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState } from 'react-native';

import { StandsStill } from '#/hooks/timers';
import { trackingError } from '#/services/tracking';

import { handleCheckPermission } from '../microphone/check-permission';
import { recorder } from '../microphone/recorder';
import { noteTake } from '../microphone/unheard';
import type { RecogniserHandle } from './recogniser';
import { SpeechRecognitionWave } from './SpeechRecognitionWave';

jest.mock('#/platform/device', () => ({ osName: 'android' }));
jest.mock('#/services/tracking', () => ({ trackingError: jest.fn() }));
jest.mock('../microphone/check-permission', () => ({ handleCheckPermission: jest.fn() }));
jest.mock('../microphone/unheard');
jest.mock('../microphone/recorder', () => ({
  RecorderOptions: {},
  recorder: {
    init: jest.fn(),
    start: jest.fn(async () => {}),
    stopStream: jest.fn(async () => {}),
    cancel: jest.fn(),
    onData: jest.fn(() => () => {}),
    onLost: jest.fn(() => () => {}),
  },
}));

/** A fake WebSocket, through which the tests play the server. */
class Socket {
  static CONNECTING = 0;
  static OPEN = 1;
  static all: Socket[] = [];
  readyState = 0;
  sent: unknown[] = [];
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onerror?: () => void;
  onclose?: (event?: object) => void;

  constructor(readonly url: string) {
    Socket.all.push(this);
  }
  send(data: unknown) {
    this.sent.push(data);
  }
  close = jest.fn(() => {
    this.readyState = 3;
  });

  open() {
    this.readyState = 1;
    return act(async () => this.onopen?.());
  }
  say = (message: object) => this.onmessage?.({ data: JSON.stringify(message) });
  end() {
    this.readyState = 3;
    act(() => this.onclose?.());
  }
}

const original = global.WebSocket;
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(handleCheckPermission).mockResolvedValue(true);
  Socket.all = [];
  global.WebSocket = Socket as never;
});
afterEach(() => {
  jest.useRealTimers();
  global.WebSocket = original;
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const score = (total_score: number) => ({ result: { total_score, text: 'hello', words: [] } });

function mount({ text = 'Hello', isScoring = true } = {}) {
  const heard: string[] = [];
  const hear = (name: string) => (value?: unknown) =>
    void heard.push(value === undefined ? name : `${name} ${JSON.stringify(value)}`);
  const handle = createRef<RecogniserHandle>();
  let stop = () => {};
  let isRecording = false;
  const draw = (isCovered = false) => (
    <StandsStill value={isCovered}>
      <SpeechRecognitionWave
        ref={handle}
        isRecording={isRecording}
        useForModule={isScoring ? 'learning-card' : undefined}
        dataForGrading={{ text }}
        onFinalMessage={(message) => hear('final')(message.result?.total_score)}
        onSilenceMessage={hear('silence')}
        onClose={() => hear('close')()}
        customRender={({ stopRecording }) => {
          stop = stopRecording;
          return null;
        }}
      />
    </StandsStill>
  );
  const { rerender, unmount } = render(draw());
  const cover = (isCovered: boolean) => rerender(draw(isCovered));
  const setRecording = async (isOn: boolean) => {
    isRecording = isOn;
    rerender(draw());
    await pass(0);
    return Socket.all.at(-1)!;
  };
  return { heard, handle, setRecording, cover, unmount, pressStop: () => stop() };
}

it('reports the score that arrives after the end of the speech', async () => {
  const { heard, setRecording, pressStop } = mount();
  const socket = await setRecording(true);
  expect(recorder.start).toHaveBeenCalledTimes(1);
  const hear = jest.mocked(recorder.onData).mock.lastCall![0];
  const early = new Int16Array([1]);
  hear(early);
  expect(socket.sent).toEqual([]);
  await socket.open();
  expect(socket.sent.splice(0)).toEqual([early]);
  socket.say(score(0.1));

  pressStop();
  await pass(100);
  pressStop();
  await pass(150);
  expect(socket.sent).toEqual([]);
  await pass(50);
  expect(socket.sent).toEqual(['EOS']);
  expect(socket.close).not.toHaveBeenCalled();

  await pass(9000);
  socket.say(score(0.82));
  socket.end();
  expect(heard).toEqual(['final 0.82', 'close']);
});

it('ends and scores the take on Android when the learner leaves the app', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { heard, setRecording } = mount();
  const socket = await setRecording(true);
  await socket.open();
  // In the background, no timer runs.
  await act(async () => listen.mock.lastCall![1]('background'));
  expect(socket.sent).toEqual(['EOS']);
  socket.say(score(0.82));
  // The phone can't answer a server that closes the connection without a code.
  act(() => socket.onerror?.());
  socket.end();
  expect(heard).toEqual(['final 0.82', 'close']);
});

it('sends a take that ended before the connection was open, and reports its score', async () => {
  const { heard, setRecording, pressStop } = mount();
  const socket = await setRecording(true);
  const hear = jest.mocked(recorder.onData).mock.lastCall![0];
  const [first, last] = [new Int16Array([1]), new Int16Array([2])];
  hear(first);
  jest.mocked(recorder.stopStream).mockImplementationOnce(async () => hear(last));
  pressStop();
  await pass(1000);
  pressStop();
  await pass(8000);
  expect(heard).toEqual([]);

  await socket.open();
  expect(socket.sent).toEqual([first, last, 'EOS']);
  socket.say(score(0.82));
  socket.end();
  expect(heard).toEqual(['final 0.82', 'close']);
});

it('reports silence when the very last message contains no score', async () => {
  const { heard, setRecording } = mount();
  const socket = await setRecording(true);
  await socket.open();
  socket.say(score(0.9));
  socket.say({ pass: false });
  socket.end();
  expect(heard).toEqual(['silence "<silence>"', 'close']);
});

it('waits for the permission again before each take', async () => {
  const { setRecording } = mount();
  await setRecording(true);
  await setRecording(false);
  let allow = (_isGranted: boolean) => {};
  jest.mocked(handleCheckPermission).mockReturnValue(new Promise((resolve) => (allow = resolve)));
  await setRecording(true);
  expect(recorder.start).toHaveBeenCalledTimes(1);
  allow(true);
  await pass(0);
  expect(recorder.start).toHaveBeenCalledTimes(2);
});

it('does not report the score of the last take again when the next take fails', async () => {
  const { heard, setRecording } = mount();
  const first = await setRecording(true);
  await first.open();
  first.say(score(0.9));
  act(() => first.onerror?.());
  expect(heard).toEqual(['final 0.9', 'close']);
  await setRecording(false);
  heard.length = 0;
  await pass(2000);

  const second = await setRecording(true);
  expect(second).not.toBe(first);
  act(() => second.onerror?.());
  second.end();
  expect(heard).toEqual(['silence "<silence>"', 'close']);
});

it('reports silence once for several failures in quick succession', async () => {
  const { heard, setRecording } = mount();
  for (const wait of [1000, 2000, 0]) {
    const socket = await setRecording(true);
    act(() => socket.onerror?.());
    await setRecording(false);
    await pass(wait);
  }
  const silence = 'silence "<silence>"';
  expect(heard).toEqual([silence, 'close', 'close', silence, 'close']);
});

it('reports silence after ten seconds without a message, unless the learner has stopped', async () => {
  const silent = mount();
  await (await silent.setRecording(true)).open();
  await pass(9999);
  expect(silent.heard).toEqual([]);
  await pass(1);
  expect(silent.heard).toEqual(['silence "<silence>"', 'close']);
  expect(recorder.cancel).toHaveBeenCalled();

  const late = mount();
  const socket = await late.setRecording(true);
  await socket.open();
  await pass(9900);
  late.pressStop();
  await pass(10_000);
  expect(late.heard).toEqual([]);
  // The server neither answers nor closes the connection.
  await pass(200);
  expect(late.heard).toEqual(['close']);
});

it.each(['the caller', 'the learner'])('reports nothing when %s abandons the turn', async (who) => {
  const { heard, setRecording, unmount } = mount();
  const socket = await setRecording(true);
  await socket.open();
  socket.say(score(0.9));
  if (who === 'the caller') await setRecording(false);
  else unmount();
  expect(socket.close).toHaveBeenCalled();
  expect(recorder.cancel).toHaveBeenCalledTimes(1);
  socket.end();
  await pass(20_000);
  expect(heard).toEqual([]);
});

it('drops a turn when a window opens, but keeps a late score until the window has closed', async () => {
  const { heard, setRecording, cover, pressStop } = mount();
  const first = await setRecording(true);
  await first.open();
  first.say(score(0.9));
  cover(true);
  first.end();
  expect(heard.splice(0)).toEqual(['close']);
  expect(recorder.cancel).toHaveBeenCalledTimes(1);

  await setRecording(false);
  const second = await setRecording(true);
  await second.open();
  pressStop();
  cover(true);
  await pass(200);
  second.say(score(0.8));
  second.end();
  expect(heard).toEqual([]);
  cover(false);
  expect(heard).toEqual(['final 0.8', 'close']);
});

it.each([
  ['there is no text to score', { text: ' ' }, ['close', 'close']],
  ['scoring is turned off', { isScoring: false }, ['close']],
])('records nothing, and calls `onClose`, when %s', async (_, options, expected) => {
  const { heard, setRecording, pressStop } = mount(options);
  await setRecording(true);
  pressStop();
  await pass(200);
  expect(heard).toEqual(expected);
  expect(recorder.start).not.toHaveBeenCalled();
  expect(jest.mocked(trackingError).mock.calls).toEqual(
    'isScoring' in options ? [[{ error_type: 'asr_result_fail' }]] : [],
  );
});

it('ends a take without any sound at once', async () => {
  jest.mocked(recorder.stopStream).mockRejectedValueOnce(new Error('No sound'));
  const { heard, setRecording, pressStop } = mount();
  await setRecording(true);
  pressStop();
  await pass(200);
  expect(heard).toEqual(['close']);
});

it('waits ten seconds for the connection after a stop, and closes it if it opens later', async () => {
  const { heard, setRecording, pressStop } = mount();
  const socket = await setRecording(true);
  pressStop();
  await pass(10_199);
  expect(heard).toEqual([]);
  await pass(1);
  expect(heard).toEqual(['close']);
  await socket.open();
  expect([socket.readyState, socket.sent]).toEqual([3, []]);
});

it('reports silence when the microphone fails', async () => {
  jest.mocked(recorder.start).mockRejectedValueOnce(new Error('taken'));
  const { heard, setRecording } = mount();
  await (await setRecording(true)).open();
  expect(heard).toEqual(['silence "<silence>"', 'close']);
  expect(recorder.cancel).not.toHaveBeenCalled();
});

interface Turn {
  name: string;
  /**
   * The moment at which the microphone fails: it doesn't start, or it has delivered no sound by the time
   * that it is stopped.
   */
  isMute?: 'at the start' | 'at the stop';
  isConnected?: boolean;
  end: 'press' | 'window' | 'line';
  words?: object[];
  noted: boolean[];
}

it.each<Turn>([
  { name: 'with a score', end: 'press', words: [{}], noted: [true] },
  { name: 'in which nothing was understood', end: 'press', words: [], noted: [false] },
  {
    name: 'whose connection is lost before any sound',
    end: 'line',
    isConnected: false,
    noted: [false],
  },
  {
    name: 'that never got a connection',
    end: 'press',
    isConnected: false,
    noted: [false],
  },
  // These turns count neither as heard nor as unheard: the recorder has already counted them, or they were
  // ended early.
  { name: 'without a microphone', isMute: 'at the start', end: 'line', noted: [] },
  { name: 'stopped before any sound', isMute: 'at the stop', end: 'press', noted: [] },
  {
    name: 'stopped before there was a connection or any sound',
    isMute: 'at the stop',
    end: 'press',
    isConnected: false,
    noted: [],
  },
  { name: 'cut off by a window', end: 'window', noted: [] },
])(
  'calls `noteTake` with $noted after a turn $name',
  async ({ isMute, isConnected = true, end, ...turn }) => {
    const failure = new Error('No sound');
    if (isMute === 'at the start') jest.mocked(recorder.start).mockRejectedValueOnce(failure);
    if (isMute === 'at the stop') jest.mocked(recorder.stopStream).mockRejectedValueOnce(failure);
    const { setRecording, cover, pressStop } = mount();
    const socket = await setRecording(true);
    if (isConnected) await socket.open();
    if (end === 'press') pressStop();
    if (end === 'window') cover(true);
    await pass(200);
    if (turn.words) socket.say({ result: { total_score: 0.5, text: 'hello', words: turn.words } });
    socket.end();
    expect(jest.mocked(noteTake).mock.calls).toEqual(turn.noted.map((isHeard) => [isHeard]));
  },
);

it.each([
  [' Hello World ', 'hello%20world'],
  ['Well, yes', 'well,%20yes'],
  ['I’m  fine', "i'm%20fine"],
  ['R&B #1?', 'r%26b%20%231?'],
  ['a,token=x', 'atoken=x'],
  ['a,, token =x', 'a%20token%20=x'],
])('puts %j into the address as %s', async (text, inAddress) => {
  const { url } = await mount({ text }).setRecording(true);
  expect(url.split('/client/ws/gop?')[1]).toBe(
    'content-type=audio/x-raw,layout=interleaved,rate=16000,format=(string)S16LE,channels=1,' +
      `raw_text=${inAddress},single_sentence=false,token=local`,
  );
});
