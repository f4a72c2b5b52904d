import { preload } from 'expo-audio';

import { Sounds, type SoundFile } from '#/assets/sounds';

import { audioSession } from './audio-session';
import { watchForPause } from './pauses';
import { closePlayer, openPlayer, takePlayer } from './sound-ahead';
import { watchForStall } from './stalls';

export type SoundSource = SoundFile | { uri: string };

export interface SoundOptions {
  /** From 0 to 1. */
  volume?: number;
  /**
   * Called once, when the sound has ended, can't be played, or was paused by the phone; never after `stop`.
   */
  onEnd?: (hasFailed: boolean) => void;
}

export interface PlayingSound {
  stop(): void;
}

const ignore = () => {};

/** Lets everything in the app be heard while the phone is set to silent. Must be called at the start. */
export const startAudio = () => void audioSession.playInSilentMode();

const makeReady = (source: SoundSource) => void preload(source).catch(ignore);

/** Loads the sound effects, so that they play at the very moment of a press. */
export const loadEffects = () => Object.values(Sounds).forEach(makeReady);

/** Plays a short sound once, also while the phone is set to silent. Never throws. */
export function playSound(
  source: SoundSource,
  { volume = 1, onEnd }: SoundOptions = {},
): PlayingSound {
  let release: (() => void) | undefined;
  let over = false;

  const finish = () => {
    if (over) return false;
    over = true;
    try {
      release?.();
    } catch {
      // The player is gone already.
    }
    return true;
  };
  const end = (hasFailed: boolean) => {
    if (finish()) onEnd?.(hasFailed);
  };

  try {
    const player = typeof source === 'object' ? takePlayer(source.uri) : openPlayer(source);
    const updates = player.addListener('playbackStatusUpdate', (status) => {
      const { didJustFinish, error, playing } = status;
      pause.follow(playing);
      if (didJustFinish || error) end(!!error);
      else stall.follow();
    });
    const pause = watchForPause(
      () => player.isLoaded && player.paused,
      () => end(false),
    );
    const stall = watchForStall(
      () => audioSession.lifeSign(Number(player.isLoaded) + player.currentTime),
      () => end(true),
    );
    const leave = audioSession.join({ playOn: () => player.play() });
    release = () => {
      leave();
      stall.stop();
      pause.forget();
      updates.remove();
      closePlayer(player);
      // A preloaded sound is used up by its player, so it has to be loaded again.
      if (typeof source !== 'object') makeReady(source);
    };
    player.volume = volume;
    player.play();
    stall.follow();
  } catch {
    // The failure is reported later, because the caller may still be storing what this call returns.
    setTimeout(end, 0, true);
  }
  return { stop: () => void finish() };
}
