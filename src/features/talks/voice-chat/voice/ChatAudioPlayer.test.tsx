/*
 * Checks when the chat's voice player starts a voice and when it reports one as stopped. The tests
 * give orders through the component's handle, then play the part of the platform by calling the
 * callbacks found in the props of the rendered `MediaPlayer`. Timers are fake, so a delayed report
 * arrives only when a test advances them.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';

import { ChatAudioPlayer, type ChatAudioPlayerHandle } from './ChatAudioPlayer';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const ref = createRef<ChatAudioPlayerHandle>();
const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
const play = (uri: string) => act(() => ref.current?.onPlayAudio({ uri }));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('starts no voice while the learner speaks, but lets one that is playing continue', () => {
  const [onPlay, onStop] = [jest.fn(), jest.fn()];
  render(<ChatAudioPlayer ref={ref} onPlay={onPlay} onStop={onStop} />);
  play('a');
  act(() => ref.current?.handleSetEnablePlay(false));
  play('b');
  // The count includes 'b', which never plays: `onPlay` is called before the player checks whether
  // voices are enabled.
  expect(onPlay).toHaveBeenCalledTimes(2);
  expect(player()).toMatchObject({ source: { uri: 'a' }, paused: false });
  act(() => player().onEnd?.());
  expect(onStop).toHaveBeenCalledTimes(1);
});

it.each(['onError', 'onPlaybackRefused'] as const)(
  'calls the latest `onStop` at once after %s',
  (trouble) => {
    const [before, now] = [jest.fn(), jest.fn()];
    render(<ChatAudioPlayer ref={ref} onStop={before} />);
    play('a');
    screen.rerender(<ChatAudioPlayer ref={ref} onStop={now} />);
    act(() => player()[trouble]?.({ message: '' }));
    // `afterError` is 0, so advancing by 0 ms is enough to run the timer that is due.
    act(() => jest.advanceTimersByTime(0));
    expect(before).not.toHaveBeenCalled();
    expect(now).toHaveBeenCalledTimes(1);
  },
);
