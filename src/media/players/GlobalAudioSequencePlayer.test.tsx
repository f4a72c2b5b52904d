import { useIsFocused } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { createRef, type ComponentProps } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import { oneVoice } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';

import { GlobalAudioSequencePlayer, type AudioSequenceHandle } from './GlobalAudioSequencePlayer';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn() }));
jest.mock('#/services/tracking', () => ({ trackingError: jest.fn() }));
jest.mock('../files', () => ({
  getLink: async (address: string) => (address === 'shared' ? 'file:///shared' : address),
}));

type Props = ComponentProps<typeof GlobalAudioSequencePlayer>;

const ref = createRef<AudioSequenceHandle>();
const told: unknown[] = [];
const view = (props: Props) => (
  <GlobalAudioSequencePlayer
    ref={ref}
    onChangeIndex={(index) => told.push(index)}
    onEnd={() => told.push('end')}
    onError={(text) => told.push(text ?? 'error')}
    {...props}
  />
);

const players = () => screen.UNSAFE_queryAllByType(MediaPlayer).map(({ props }) => props);
/** The files that are playing. */
const heard = () => players().flatMap(({ paused, source }) => (paused ? [] : source.uri));
const tell = (event: 'onEnd' | 'onError' | 'onProgress' | 'onPlaybackRefused') =>
  act(async () => players()[0]?.[event]?.({ currentTime: 1, message: 'no file' }));
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

async function start(props: Props) {
  const { rerender } = render(view(props));
  await pass(0);
  return async (next: Props) => {
    rerender(view(next));
    await pass(0);
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(useIsFocused).mockReturnValue(true);
  jest.mocked(trackingError).mockClear();
  told.length = 0;
});
afterEach(() => jest.useRealTimers());

it('plays one sound after another, from the copies on the device if there are any', async () => {
  await start({ audioData: ['a', 'shared'] });
  expect(heard()).toEqual(['a']);
  await tell('onProgress');
  await pass(60_000);
  await tell('onEnd');
  expect(heard()).toEqual(['file:///shared']);
  await tell('onEnd');
  expect(heard()).toEqual([]);
  expect(told).toEqual([-1, 0, 1, 'end', -1]);
  expect(trackingError).not.toHaveBeenCalled();
});

it('continues after sounds that fail, never start, or are missing', async () => {
  await start({ audioData: ['broken', 'silent', '', 'a'] });
  await tell('onError');
  expect(heard()).toEqual(['silent']);
  await pass(4999);
  expect(heard()).toEqual(['silent']);
  await pass(1);
  expect(trackingError).toHaveBeenCalledWith({ error_type: 'bot_audio_fail', link: 'silent' });
  expect(heard()).toEqual(['a']);
  await pass(5000);
  expect(told).toEqual([
    -1,
    0,
    'error',
    1,
    "Can't play audio",
    2,
    'error',
    3,
    "Can't play audio",
    'end',
    -1,
  ]);
  expect(trackingError).toHaveBeenCalledTimes(2);
});

it('continues when the browser falls silent in the middle of a sound', async () => {
  await start({ audioData: ['a', 'b'] });
  await tell('onProgress');
  await tell('onPlaybackRefused');
  await pass(5000);
  expect(heard()).toEqual(['b']);
});

it('does not skip a sound that waits for the end of a take', async () => {
  const close = oneVoice.listen();
  await start({ audioData: ['a', 'b'] });
  await pass(60_000);
  await act(async () => close());
  expect(heard()).toEqual(['a']);
  await pass(5000);
  expect(heard()).toEqual(['b']);
});

it('starts over only if the list of sounds or `extraData` changes', async () => {
  const redraw = await start({ audioData: ['a', 'b'] });
  await tell('onEnd');
  await redraw({ audioData: ['a', 'b'] });
  expect(heard()).toEqual(['b']);
  await redraw({ audioData: ['a', 'b'], extraData: 1 });
  expect(heard()).toEqual(['a']);
  // The index stays the same, but the sound changes.
  await redraw({ audioData: ['c'], extraData: 1 });
  expect(heard()).toEqual(['c']);
  await redraw({ audioData: [], extraData: 1 });
  expect(heard()).toEqual([]);
  expect(told).not.toContain('end');
});

it('ends at once on `onPaused`, without calling `onEnd`', async () => {
  const redraw = await start({ audioData: ['a', 'b'] });
  act(() => ref.current?.onPaused());
  await pass(60_000);
  expect(heard()).toEqual([]);
  expect(told).toEqual([-1, 0, -1]);
  await redraw({ audioData: ['a', 'b'], extraData: 1 });
  expect(heard()).toEqual(['a']);
});

it('stops for good when the learner leaves the screen, and starts nothing while they are away', async () => {
  const redraw = await start({ audioData: ['a', 'b'] });
  jest.mocked(useIsFocused).mockReturnValue(false);
  await redraw({ audioData: ['a', 'b'] });
  await pass(60_000);
  jest.mocked(useIsFocused).mockReturnValue(true);
  await redraw({ audioData: ['a', 'b'] });
  expect(heard()).toEqual([]);
  expect(told).toEqual([-1, 0]);

  jest.mocked(useIsFocused).mockReturnValue(false);
  await redraw({ audioData: ['c'] });
  await pass(60_000);
  expect(heard()).toEqual([]);
  jest.mocked(useIsFocused).mockReturnValue(true);
  await redraw({ audioData: ['c'] });
  expect(heard()).toEqual(['c']);
});

it('also calls `onEnd` when the last sound of a free talk begins', async () => {
  await start({ audioData: ['a', 'b', 'c'], fromZenna: true });
  await tell('onEnd');
  await tell('onEnd');
  expect(told).toEqual([-1, 0, 1, 'end', 2]);
  await tell('onEnd');
  expect(told).toEqual([-1, 0, 1, 'end', 2, 'end', -1]);
});
