import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import type { SoundFile } from '#/assets/sounds';
import { VOLUME } from '#/constants/media';
import { playSound, type PlayingSound, type SoundOptions } from '#/platform/playback/sound';

type Options = Omit<SoundOptions, 'volume'>;

interface GlobalAudioHandle {
  /** Plays a sound from the beginning, in place of the current one. */
  onPlayAudio: (source: SoundFile, options?: Options) => PlayingSound;
  onPause: () => void;
}

/** Null until the player is mounted. @public */
export const audioRef: { current: GlobalAudioHandle | null } = { current: null };

/** Plays the sound effects for `playAudio`, one at a time. Shows nothing. */
export function GlobalAudio() {
  useEffect(() => {
    let playing: PlayingSound | undefined;
    audioRef.current = {
      onPlayAudio(source, options) {
        playing?.stop();
        playing = playSound(source, { ...options, volume: VOLUME });
        return playing;
      },
      onPause: () => playing?.stop(),
    };
    return () => {
      playing?.stop();
      audioRef.current = null;
    };
  }, []);
  return null;
}

/** Plays a sound effect, even while a voice is playing. Without a `source`, the current effect continues. */
export function playAudio(source?: SoundFile | null, options?: Options) {
  if (!source) return undefined;
  return audioRef.current?.onPlayAudio(source, options);
}

/** Returns a `playAudio` whose last sound stops when the learner leaves the screen. */
export function useScreenAudio() {
  const latest = useRef<PlayingSound>(undefined);
  useFocusEffect(useCallback(() => () => latest.current?.stop(), []));

  return (source?: SoundFile | null, options?: Options) => {
    latest.current = playAudio(source, options) ?? latest.current;
  };
}

export const pauseAudio = () => audioRef.current?.onPause();
