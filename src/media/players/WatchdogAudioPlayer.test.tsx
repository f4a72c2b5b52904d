import { useIsFocused } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import { trackingError } from '#/services/tracking';

import { WatchdogAudioPlayer, type WatchdogAudioPlayerHandle } from './WatchdogAudioPlayer';

jest.mock('#/services/tracking', () => ({ trackingError: jest.fn() }));
jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }));

const ref = createRef<WatchdogAudioPlayerHandle>();
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const isPlaying = () => !player().paused;
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const progress = () => act(() => player().onProgress?.({ currentTime: 1 }));
const end = () => act(() => player().onEnd?.());

function play(path: string, lock?: boolean) {
  const onEnd = jest.fn();
  act(() => ref.current?.handlePlay(path, onEnd, lock));
  return onEnd;
}

let drawn: ReturnType<typeof render>;
function focus(isFocused: boolean) {
  jest.mocked(useIsFocused).mockReturnValue(isFocused);
  drawn.rerender(<WatchdogAudioPlayer ref={ref} />);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(trackingError).mockClear();
  jest.mocked(useIsFocused).mockReturnValue(true);
  drawn = render(<WatchdogAudioPlayer ref={ref} />);
});
afterEach(() => jest.useRealTimers());

it('reports the end of a sound once, however long the sound is', () => {
  const onEnd = play('a');
  pass(6400);
  progress();
  pass(60_000);
  expect(onEnd).not.toHaveBeenCalled();
  end();
  end();
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(isPlaying()).toBe(false);
  expect(trackingError).not.toHaveBeenCalled();
});

it('gives up a sound that never starts, even if the sound before it played', () => {
  play('a');
  progress();
  end();
  const onEnd = play('b');
  pass(6499);
  expect(onEnd).not.toHaveBeenCalled();
  pass(1);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(trackingError).toHaveBeenCalledWith({ error_type: 'audio_fail' });
});

it('gives each new sound the full time to start', () => {
  const first = play('a');
  pass(6000);
  const second = play('b');
  pass(6000);
  expect(second).not.toHaveBeenCalled();
  pass(500);
  expect(second).toHaveBeenCalledTimes(1);
  expect(first).not.toHaveBeenCalled();
});

it('ends a failed sound after a moment, without tracking an error', () => {
  const onEnd = play('a');
  act(() => player().onError?.({ message: 'no file' }));
  pass(499);
  expect(onEnd).not.toHaveBeenCalled();
  pass(10_000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(trackingError).not.toHaveBeenCalled();
});

it('reports the end of a late sound in time and only once, and still plays it', () => {
  drawn.rerender(<WatchdogAudioPlayer ref={ref} startLimit={3000} playsLate />);
  const onEnd = play('a');
  pass(3000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(isPlaying()).toBe(true);
  progress();
  end();
  expect(isPlaying()).toBe(false);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

it('reports no end for a sound that was stopped, even if it ends at that moment', () => {
  const onEnd = play('a');
  progress();
  act(() => ref.current?.handlePause());
  end();
  pass(60_000);
  expect(onEnd).not.toHaveBeenCalled();
});

it('gives a paused sound the full time to start when it resumes', () => {
  const onEnd = play('a');
  pass(6000);
  act(() => ref.current?.onPauseAndSaveStatusBefore());
  pass(60_000);
  expect(onEnd).not.toHaveBeenCalled();
  act(() => ref.current?.onBackStatusBefore());
  expect(isPlaying()).toBe(true);
  pass(6499);
  expect(onEnd).not.toHaveBeenCalled();
  pass(1);
  expect(onEnd).toHaveBeenCalledTimes(1);
});

it('stays silent after a stop, even if `onBackStatusBefore` is called later', () => {
  const { current: handle } = ref;
  play('a');
  act(() => handle?.onPauseAndSaveStatusBefore());
  act(() => handle?.onBackStatusBefore());
  act(() => handle?.handlePause());
  act(() => handle?.onBackStatusBefore());
  expect(isPlaying()).toBe(false);
});

it('ignores other sounds while a locked one plays', () => {
  const locked = play('a', true);
  const ignored = play('b');
  expect(player().source).toEqual({ uri: 'a' });
  end();
  expect(locked).toHaveBeenCalledTimes(1);

  play('c', true);
  act(() => ref.current?.handlePause());
  const after = play('d');
  expect(player().source).toEqual({ uri: 'd' });
  end();
  expect(after).toHaveBeenCalledTimes(1);
  expect(ignored).not.toHaveBeenCalled();
});

it('resumes after a visit to another screen only if it was playing before', () => {
  const onEnd = play('a');
  focus(false);
  expect(isPlaying()).toBe(false);
  pass(60_000);
  expect(onEnd).not.toHaveBeenCalled();
  focus(true);
  expect(isPlaying()).toBe(true);

  act(() => ref.current?.handlePause());
  focus(false);
  focus(true);
  expect(isPlaying()).toBe(false);
});
