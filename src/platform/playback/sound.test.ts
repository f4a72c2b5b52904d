import { createAudioPlayer } from 'expo-audio';

import { Sounds } from '#/assets/sounds';

import { playSound } from './sound';

jest.mock('expo-audio', () => ({
  createAudioPlayer: jest.fn(),
  preload: jest.fn(async () => {}),
  setAudioModeAsync: jest.fn(async () => {}),
}));

type Update = { playing?: boolean; didJustFinish?: boolean; error?: string | null };

function fakePlayer() {
  let listener: ((update: Update) => void) | undefined;
  const player = {
    volume: 1,
    play: jest.fn(),
    pause: jest.fn(),
    remove: jest.fn(),
    release: jest.fn(),
    addListener: (_: string, listen: typeof listener) => {
      listener = listen;
      return { remove: () => {} };
    },
  };
  jest.mocked(createAudioPlayer).mockReturnValueOnce(player as never);
  return { player, report: (update: Update) => listener?.(update) };
}

describe('a sound on the phone', () => {
  it.each([
    ['its end', { didJustFinish: true }],
    ['a failure', { error: 'no decoder' }],
  ])('reports %s once and releases its player', (_, update) => {
    const { player, report } = fakePlayer();
    const onEnd = jest.fn();
    playSound(Sounds.right, { volume: 0.5, onEnd });
    expect(player.volume).toBe(0.5);
    report({});
    expect(onEnd).not.toHaveBeenCalled();
    report(update);
    report(update);
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(player.release).toHaveBeenCalledTimes(1);
  });

  it('reports nothing after it was stopped', () => {
    const { player, report } = fakePlayer();
    const onEnd = jest.fn();
    const sound = playSound(Sounds.wrong, { onEnd });
    sound.stop();
    sound.stop();
    report({ didJustFinish: true });
    expect(onEnd).not.toHaveBeenCalled();
    expect(player.pause).toHaveBeenCalledTimes(1);
    expect(player.release).toHaveBeenCalledTimes(1);
  });

  it('ends without an error when headphones are unplugged', () => {
    jest.useFakeTimers();
    const { player, report } = fakePlayer();
    const onEnd = jest.fn();
    playSound(Sounds.right, { onEnd });
    report({ playing: true });
    Object.assign(player, { isLoaded: true, paused: true });
    report({ playing: false });
    jest.advanceTimersByTime(1000);
    expect(onEnd.mock.calls).toEqual([[false]]);
    jest.useRealTimers();
  });

  it('reports its end only after `playSound` has returned, even if there is no player for it', () => {
    jest.useFakeTimers();
    jest.mocked(createAudioPlayer).mockImplementationOnce(() => {
      throw new Error('no player left');
    });
    const onEnd = jest.fn();
    playSound({ uri: 'https://example.com/a.mp3' }, { onEnd });
    expect(onEnd).not.toHaveBeenCalled();
    jest.runAllTimers();
    expect(onEnd).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });
});
