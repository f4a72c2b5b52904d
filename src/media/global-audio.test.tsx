import { render } from '@testing-library/react-native';

import { playSound } from '#/platform/playback/sound';

import { GlobalAudio, pauseAudio, playAudio } from './global-audio';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn() }));

it('plays one sound at a time, until it is paused or unmounted', () => {
  const sounds: { stop: jest.Mock }[] = [];
  jest.mocked(playSound).mockImplementation(() => {
    const sound = { stop: jest.fn() };
    sounds.push(sound);
    return sound;
  });
  const stopped = () => sounds.map(({ stop }) => stop.mock.calls.length > 0);

  const { unmount } = render(<GlobalAudio />);
  playAudio('a');
  playAudio(null);
  expect(stopped()).toEqual([false]);
  playAudio('a');
  expect(stopped()).toEqual([true, false]);
  pauseAudio();
  expect(stopped()).toEqual([true, true]);
  playAudio('b');
  unmount();
  playAudio('c');
  expect(stopped()).toEqual([true, true, true]);
});
