import { act, render } from '@testing-library/react-native';
import { useState } from 'react';

import { useFramedPlayer } from './embedded-video-engine';
import { oneVoice } from './one-voice';

const GREETED = JSON.stringify({ event: 'onReady' });

it('gives way to a voice that begins while it is still loading', () => {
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
