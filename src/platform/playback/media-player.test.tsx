import { act, render } from '@testing-library/react-native';

import { audioSession } from './audio-session';
import { MediaPlayer } from './media-player';

jest.unmock('./media-player');
const mockDone: string[] = [];
jest.mock('expo-audio', () => ({
  setAudioModeAsync: async () => {},
  createAudioPlayer: () => ({
    addListener: () => ({ remove() {} }),
    setPlaybackRate() {},
    play() {
      throw new Error('Session activation failed');
    },
    pause() {},
    remove() {},
    release() {},
  }),
}));
jest.mock('expo-video', () => ({
  VideoView: () => null,
  createVideoPlayer: () => ({
    addListener() {},
    play: () => mockDone.push('play'),
    pause: () => mockDone.push('pause'),
    release() {},
    set muted(muted: boolean) {
      mockDone.push(muted ? 'mute' : 'unmute');
    },
    set playbackRate(rate: number) {
      mockDone.push(`speed ${rate}`);
    },
  }),
}));
const done = () => mockDone.splice(0);

/** Starts a recording. Returns whether the microphone may be opened after the given time in milliseconds. */
async function record(after: number) {
  const open = jest.fn();
  void audioSession.beginRecording().then(open);
  await jest.advanceTimersByTimeAsync(after);
  return open.mock.calls.length > 0;
}

beforeEach(() => {
  jest.useFakeTimers();
  done();
});
afterEach(() => jest.useRealTimers());

it('does not touch a film on iOS while the learner is recorded', async () => {
  const { rerender } = render(<MediaPlayer source="a" />);
  expect(await record(100)).toBe(true);
  done();
  rerender(<MediaPlayer source="a" muted rate={0.75} />);
  expect(done()).toEqual([]);

  await act(audioSession.endRecording);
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
    await audioSession.endRecording();
  },
);

it('does not crash the screen on iOS while a phone call uses the audio', () => {
  expect(() => render(<MediaPlayer audioOnly source="a" />)).not.toThrow();
});
