/*
 * Checks when a clip starts, repeats, asks for the next one and pauses. The embedded video is
 * replaced by `MockVideo`, which moves a position forward with the fake timers and reports
 * progress and states as a player would. Its state sits in the shared `video` object, so tests can
 * read the position and the seeks, and each test starts with it reset.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import type { EmbeddedVideoProps } from '#/platform/playback/embedded-video-engine';

import { YoutubeComponent } from './YoutubeComponent';

/**
 * Read at each call of the mocked hook, so a test can change it and then render again.
 */
let mockFocus = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockFocus,
}));

const video = { length: 30, position: 0, seeks: [] as number[] };

/** An embedded video that plays as the fake timers advance. */
function MockVideo({ ref, paused, onState, onProgress }: EmbeddedVideoProps) {
  const [hasEnded, setEnded] = useState(false);
  // Reports the position before the end, and stops the clock through `hasEnded` once the video's
  // length is reached.
  const tell = useEffectEvent(() => {
    onProgress?.({ currentTime: video.position, duration: video.length });
    if (video.position < video.length) return;
    onState?.('ended');
    setEnded(true);
  });
  const start = useEffectEvent(() => {
    onState?.('buffering');
    onState?.('playing');
  });
  useEffect(() => {
    // No time passes while the video is paused or over; a change of either flag clears the timer
    // first.
    if (paused || hasEnded) return undefined;
    start();
    const timer = setInterval(() => {
      // Adds a quarter of a second every 250 ms, so video time equals fake time, and never passes
      // the video's length.
      video.position = Math.min(video.position + 0.25, video.length);
      tell();
    }, 250);
    return () => clearInterval(timer);
  }, [paused, hasEnded]);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      video.seeks.push(seconds);
      // The player still reports the old position after it has been told to seek.
      onProgress?.({ currentTime: video.position, duration: video.length });
      video.position = seconds;
      // Lets the clock run again after a seek from the end of the video.
      setEnded(false);
      onState?.('buffering');
      onState?.('playing');
    },
  }));
  return null;
}
jest.mock('#/platform/playback/embedded-video', () => ({
  EmbeddedVideo: (props: EmbeddedVideoProps) => <MockVideo {...props} />,
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockFocus = true;
  Object.assign(video, { length: 30, position: 0, seeks: [] });
});
afterEach(() => jest.useRealTimers());

/**
 * Opens a clip whose sentence is said from second 10 to 11. With two seconds before and after it, the clip
 * plays from 8 to 13.
 */
function open(props = {}) {
  const onPressNext = jest.fn();
  // A function, because React may skip a rerender with the very same element, and the changed
  // focus would go unnoticed.
  const element = () => (
    <YoutubeComponent
      youtubeId="a"
      startTime={10}
      endTime={11}
      videoIndex={1}
      onPressNext={onPressNext}
      {...props}
    />
  );
  return { ...renderInHost(element()), element, onPressNext };
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * The play button exists only while the clip is paused.
 */
const isPaused = () => screen.queryByRole('button', { name: 'Phát' }) !== null;

it('waits for a press to play the first clip, plays it three times, and asks for the next', () => {
  const { onPressNext } = open({ videoIndex: 0 });
  pass(20_000);
  expect(video).toMatchObject({ position: 0, seeks: [] });

  press('Phát');
  // One play from 8 to 13 lasts 5 seconds, so three take 15. This stops just short of that, and
  // the next 300 ms reach it.
  pass(14_700);
  expect(onPressNext).not.toHaveBeenCalled();
  pass(300);
  expect(onPressNext).toHaveBeenCalledTimes(1);

  // If there is no next clip, the last one is played three more times.
  pass(14_700);
  expect(onPressNext).toHaveBeenCalledTimes(1);
  pass(300);
  expect(onPressNext).toHaveBeenCalledTimes(2);
  // One seek to begin with and one after each of the six plays.
  expect(video.seeks).toEqual(Array(7).fill(8));
});

it.each([
  ['reaches beyond the end of the video', { startTime: 27, endTime: 29 }, 25],
  ['begins before the start of the video', { startTime: 1.5, endTime: 3 }, 0],
])('plays a clip three times even if it %s', (_, times, start) => {
  const { onPressNext } = open(times);
  pass(15_000);
  expect(onPressNext).toHaveBeenCalledTimes(1);
  expect(new Set(video.seeks)).toEqual(new Set([start]));
});

it('pauses when it is tapped, and when another screen covers it', () => {
  const { rerender, element } = open();
  press('Dừng');
  expect(isPaused()).toBe(true);

  // Plays again first, so that the pause below can only come from the lost focus.
  press('Phát');
  mockFocus = false;
  rerender(element());
  expect(isPaused()).toBe(true);
});
