import { act, render } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState } from 'react-native';

import { StandsStill } from '#/hooks/timers';

import { useFramedPlayer } from './embedded-video-engine';
import { oneVoice } from './one-voice';

const GREETED = JSON.stringify({ event: 'onReady' });

beforeAll(() => {
  AppState.currentState = 'active';
});

it('stays silent if another voice starts while it is still loading', () => {
  const posted: string[] = [];
  let hear: (message: string) => void = () => {};
  function Video() {
    const [paused, setPaused] = useState(false);
    const video = { videoId: 'a', title: '', paused, onPlaybackRefused: () => setPaused(true) };
    hear = useFramedPlayer(video, 'address', (message) => posted.push(message));
    return null;
  }
  render(<Video />);
  const other = { cutOff: jest.fn(), onQuiet() {} };
  act(() => void oneVoice.begin(other));

  act(() => hear(GREETED));
  expect(posted.filter((message) => message.includes('playVideo'))).toEqual([]);
  expect(other.cutOff).not.toHaveBeenCalled();
});

it.each([
  ['while the window is open', [true, 'paused', false]],
  ['after the window has closed', [true, false, 'paused']],
] as const)(
  'does not report a pause caused by a window if the player confirms it %s',
  (_, steps) => {
    const STATES = { playing: 1, paused: 2 };
    const onState = jest.fn();
    let hear: (message: string) => void = () => {};
    function Video() {
      hear = useFramedPlayer({ videoId: 'a', title: '', onState }, 'address', () => {});
      return null;
    }
    const draw = (isStill: boolean) => (
      <StandsStill value={isStill}>
        <Video />
      </StandsStill>
    );
    const { rerender } = render(draw(false));
    act(() => hear(GREETED));
    for (const step of ['playing', ...steps, 'playing', 'paused'] as const) {
      if (typeof step === 'boolean') rerender(draw(step));
      else act(() => hear(JSON.stringify({ event: 'onStateChange', info: STATES[step] })));
    }
    expect(onState.mock.calls.flat()).toEqual(['playing', 'playing', 'paused']);
  },
);
