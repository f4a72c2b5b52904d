import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { AppState, Platform } from 'react-native';

import { audioSession } from './audio-session';
import { MediaPlayer } from './media-player';
import type { MediaPlayerHandle, MediaPlayerProps } from './media-player-props';

jest.unmock('./media-player');

type Listen = (event: object) => void;

/** How many milliseconds an iPhone needs to change its audio mode. */
const mockModeTakes = 400;
let mockIsCallOn = false;
const mockDone: string[] = [];

/** The phone's player of sounds. It reports its whole state at each change. */
class MockSound {
  isLoaded = false;
  paused = true;
  currentTime = 0;
  heardVolume = 1;
  private isWaiting = false;
  private isMuted = false;
  private earlierVolume = 1;
  private listen: Listen = () => {};

  addListener(_: string, listen: Listen) {
    this.listen = listen;
    return { remove() {} };
  }
  private report(news = {}) {
    const { isLoaded, paused, isWaiting, currentTime } = this;
    const playing = !paused && !isWaiting;
    this.listen({ isLoaded, playing, currentTime, duration: 60, isBuffering: isWaiting, ...news });
  }

  // Android changes the volume a moment later, and unmuting brings back the volume before.
  set volume(volume: number) {
    queueMicrotask(() => {
      if (!this.isMuted || volume > 0) this.earlierVolume = volume;
      this.heardVolume = this.isMuted ? 0 : volume;
    });
  }
  set muted(isMuted: boolean) {
    this.isMuted = isMuted;
    this.volume = isMuted ? 0 : this.earlierVolume;
  }
  setPlaybackRate() {}
  play() {
    if (mockIsCallOn) throw new Error('Session activation failed');
    this.paused = false;
  }
  pause() {
    this.paused = true;
  }
  async seekTo(seconds: number) {
    this.currentTime = seconds;
  }
  replace() {
    this.isLoaded = false;
    this.currentTime = 0;
  }
  remove() {}
  release() {}

  /** While a sound loads, Android reports it as playing at 0. */
  beginToLoad = () => this.report({ playing: true, isBuffering: true });
  load() {
    this.isLoaded = true;
    this.report();
  }
  playTo(seconds: number) {
    this.isWaiting = false;
    this.currentTime = seconds;
    this.report();
  }
  runDry() {
    this.isWaiting = true;
    this.report();
  }
  seekSlowly = () => this.runDry();
  stop() {
    this.pause();
    this.report();
  }
  end = () => this.report({ didJustFinish: true });
  fail() {
    this.isLoaded = false;
    this.report({ error: 'No connection' });
  }
}

/** The phone's player of films. It has an event for each kind of change. */
class MockFilm {
  playing = false;
  status = 'loading';
  currentTime = 0;
  private readonly listeners: Record<string, Listen> = {};

  addListener(name: string, listen: Listen) {
    this.listeners[name] = listen;
  }
  private report(name: string, event = {}) {
    this.listeners[name]?.(event);
  }
  private change(status: string) {
    this.status = status;
    this.report('statusChange', { status });
  }

  set muted(muted: boolean) {
    mockDone.push(muted ? 'mute' : 'unmute');
  }
  set playbackRate(rate: number) {
    mockDone.push(`speed ${rate}`);
  }
  play() {
    mockDone.push('play');
    this.playing = true;
  }
  pause() {
    mockDone.push('pause');
    this.playing = false;
  }
  async replaceAsync() {
    this.status = 'loading';
    this.currentTime = 0;
  }
  release() {}

  beginToLoad() {
    this.change('loading');
    this.report('timeUpdate', { currentTime: 0 });
  }
  load() {
    this.change('readyToPlay');
    this.report('sourceLoad', { duration: 60 });
  }
  playTo(seconds: number) {
    this.currentTime = seconds;
    this.report('timeUpdate', { currentTime: seconds });
  }
  runDry() {
    this.change('loading');
    this.stop();
  }
  /** At first, an iPhone doesn't report that the film is loading again. */
  seekSlowly = () => this.stop();
  stop() {
    this.playing = false;
    this.report('playingChange', { isPlaying: false });
  }
  end = () => this.report('playToEnd');
  /** An iPhone then reports that the film has loaded. */
  fail() {
    this.change('error');
    this.report('sourceLoad', { duration: NaN });
  }
}

let mockPlayer: MockSound | MockFilm;
jest.mock('expo-audio', () => ({
  setAudioModeAsync: () => new Promise((resolve) => setTimeout(resolve, mockModeTakes)),
  createAudioPlayer: () => (mockPlayer = new MockSound()),
}));
jest.mock('expo-video', () => ({
  VideoView: () => null,
  createVideoPlayer: () => (mockPlayer = new MockFilm()),
}));
const done = () => mockDone.splice(0);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

/** Starts a recording. Returns whether the microphone may be opened after the given time in milliseconds. */
async function record(after: number) {
  const open = jest.fn();
  void audioSession.beginRecording().then(open);
  await pass(after);
  return open.mock.calls.length > 0;
}
async function endRecording() {
  void audioSession.endRecording();
  await pass(2 * mockModeTakes);
}

beforeEach(() => {
  jest.useFakeTimers();
  done();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  AppState.currentState = 'active';
  mockIsCallOn = false;
});

it('does not touch a film on iOS while the learner is recorded', async () => {
  const { rerender } = render(<MediaPlayer source="a" />);
  expect(await record(100)).toBe(true);
  done();
  rerender(<MediaPlayer source="a" muted rate={0.75} />);
  expect(done()).toEqual([]);

  await endRecording();
  expect(done()).toEqual(['mute', 'speed 0.75', 'play']);
});

it.each([
  [99, false],
  [100, true],
])(
  'lets a recording begin on iOS 100 ms after a film was unmuted (after %d ms: %p)',
  async (wait, isOpen) => {
    const { rerender } = render(<MediaPlayer source="a" muted paused />);
    jest.advanceTimersByTime(1000);
    rerender(<MediaPlayer source="a" paused />);
    expect(await record(wait)).toBe(isOpen);
    await endRecording();
  },
);

it('does not crash the screen on iOS while a phone call uses the audio', () => {
  mockIsCallOn = true;
  expect(() => render(<MediaPlayer audioOnly source="a" />)).not.toThrow();
});

it('plays a quiet sound quietly on Android, also after it was muted', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { rerender } = render(<MediaPlayer audioOnly source="a" volume={0.2} />);
  const heard = async () => {
    await pass(0);
    return (mockPlayer as MockSound).heardVolume;
  };
  expect(await heard()).toBe(0.2);
  rerender(<MediaPlayer audioOnly source="a" volume={0.3} muted />);
  expect(await heard()).toBe(0);
  rerender(<MediaPlayer audioOnly source="a" volume={0.3} />);
  expect(await heard()).toBe(0.3);
});

describe.each([
  ['sound', true],
  ['film', false],
])('a %s', (_, audioOnly) => {
  const events = {
    onLoad: jest.fn(),
    onProgress: jest.fn(),
    onError: jest.fn(),
    onPlaybackRefused: jest.fn(),
  };
  const ref = createRef<MediaPlayerHandle>();
  const draw = (props?: Partial<MediaPlayerProps>) => (
    <MediaPlayer ref={ref} audioOnly={audioOnly} source="a" {...events} {...props} />
  );
  const phone = (happen: (player: typeof mockPlayer) => void) => act(() => happen(mockPlayer));

  beforeEach(() => jest.clearAllMocks());

  it('keeps its place if the learner presses play again before the line is back', async () => {
    const { rerender } = render(draw({ keepsPlace: true }));
    const playAgain = async () => {
      rerender(draw({ keepsPlace: true, paused: true }));
      rerender(draw({ keepsPlace: true }));
      await pass(0);
      phone((player) => player.beginToLoad());
    };
    phone((player) => player.load());
    phone((player) => player.playTo(40));
    phone((player) => player.fail());
    await playAgain();
    phone((player) => player.fail());
    expect(events.onError).toHaveBeenCalledTimes(2);
    expect(events.onLoad).toHaveBeenCalledTimes(1);
    expect(events.onProgress).toHaveBeenLastCalledWith({ currentTime: 40 });

    await playAgain();
    phone((player) => player.load());
    expect(mockPlayer.currentTime).toBe(40);
  });

  it.each<[string, number, (player: typeof mockPlayer) => unknown]>([
    ['headphones are unplugged', 1, (player) => player.stop()],
    ['it waits for data', 0, (player) => player.runDry()],
    [
      'a seek takes long',
      0,
      async (player) => {
        ref.current?.seek(50);
        await pass(10);
        player.seekSlowly();
      },
    ],
    [
      'it ends',
      0,
      (player) => {
        player.stop();
        player.end();
      },
    ],
    [
      'it fails',
      0,
      (player) => {
        player.stop();
        player.fail();
      },
    ],
    [
      'a call comes in',
      0,
      (player) => {
        player.stop();
        AppState.currentState = 'inactive';
      },
    ],
    [
      'a recording begins and ends',
      0,
      async (player) => {
        await record(1000);
        player.stop();
        await endRecording();
      },
    ],
  ])(
    'calls `onPlaybackRefused` on iOS only for a pause that lasts: %s (%d)',
    async (__, times, happen) => {
      render(draw());
      phone((player) => player.load());
      phone((player) => player.playTo(1));
      phone((player) => player.playTo(2));
      await happen(mockPlayer);
      await pass(2000);
      expect(events.onPlaybackRefused).toHaveBeenCalledTimes(times);
    },
  );
});
