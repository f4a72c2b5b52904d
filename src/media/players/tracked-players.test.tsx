import { act, render, screen } from '@testing-library/react-native';

import { MediaPlayer } from '#/platform/playback/media-player';
import { monitoring } from '#/services/monitoring';

import { TrackedAudioPlayer, TrackedVideoPlayer } from './tracked-players';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(monitoring, 'addAction').mockClear();
  jest.spyOn(monitoring, 'addError').mockClear();
});
afterEach(() => jest.useRealTimers());

const source = { uri: 'https://example.com/a.mp3' };
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const load = (duration: number) => act(() => player().onLoad?.({ duration }));
const moveTo = (currentTime: number) => act(() => player().onProgress?.({ currentTime }));
const end = () => act(() => player().onEnd?.());

const errors = () => jest.mocked(monitoring.addError).mock.calls.map(([name]) => name);
const reported = (name: string) =>
  jest.mocked(monitoring.addAction).mock.calls.filter(([told]) => told === name);

describe('how much was played', () => {
  it.each([
    [
      'each quarter once when nothing is skipped',
      20,
      [1, 4.9, 5.2, 9, 10, 12, 15, 19.9],
      [26, 50, 75],
    ],
    ['a jump over several quarters once', 20, [2, 12, 14, 15], [60, 75]],
    ['no quarter twice after a jump back', 20, [5, 10, 1, 5, 10], [25, 50]],
    ['nothing for a stream without a length', 0, [1, 5, 100], []],
  ])('reports %s', (_, duration, positions, expected) => {
    render(<TrackedAudioPlayer source={source} />);
    load(duration);
    positions.forEach(moveTo);
    const reports = reported('audio_playback_progress');
    expect(reports.map(([, { percentageWatched }]) => percentageWatched)).toEqual(expected);
  });

  it('treats a file that has not loaded as one second long', () => {
    render(<TrackedVideoPlayer source={source} />);
    moveTo(0.3);
    expect(reported('video_playback_progress')[0]?.[1]).toMatchObject({
      percentageWatched: 30,
      interaction_flow: 'video_playback_progress_30',
    });
  });
});

describe('the watch for stalls', () => {
  const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

  it('reports each stall of a sound once', () => {
    render(<TrackedAudioPlayer source={source} />);
    pass(7.9);
    expect(errors()).toEqual([]);
    pass(60);
    expect(errors()).toEqual(['audio_playback_stuck']);
    moveTo(3);
    pass(8);
    expect(errors()).toHaveLength(2);
    expect(monitoring.addError).toHaveBeenLastCalledWith('audio_playback_stuck', {
      videoUrl: source.uri,
      currentTime: 3,
      stuckDuration: 8,
    });
  });

  it('reports a stalled video repeatedly', () => {
    render(<TrackedVideoPlayer source={source} />);
    pass(10);
    expect(errors()).toHaveLength(1);
    pass(5);
    expect(errors()).toHaveLength(2);
  });

  it('reports no stall of a video that is playing or has ended', () => {
    render(<TrackedVideoPlayer source={source} />);
    for (let second = 1; second <= 20; second += 1) {
      pass(1);
      moveTo(second);
    }
    end();
    pass(60);
    expect(errors()).toEqual([]);
    load(20);
    pass(10);
    expect(errors()).toHaveLength(1);
  });
});

it('passes on every error of a sound, but a repeated error of a video only once', () => {
  const onError = jest.fn();
  const fail = (message: string) => act(() => player().onError?.({ message }));
  render(<TrackedAudioPlayer source={source} onError={onError} />);
  ['no file', 'no file'].forEach(fail);
  expect(onError).toHaveBeenCalledTimes(2);
  expect(errors()).toHaveLength(2);

  render(<TrackedVideoPlayer source={source} onError={onError} />);
  ['no file', 'no file', 'no decoder'].forEach(fail);
  expect(onError).toHaveBeenCalledTimes(4);
  expect(errors()).toHaveLength(4);
});
