import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import type { SoundFile } from '#/assets/sounds';
import { VOLUME } from '#/constants/media';
import { playSound, type PlayingSound, type SoundOptions } from '#/platform/playback/sound';

type Options = Omit<SoundOptions, 'volume'>;

interface GlobalAudioHandle {
  /** Plays from the beginning, in place of what is playing. */
  onPlayAudio: (source: SoundFile, options?: Options) => PlayingSound;
  onPause: () => void;
}

/** Empty until the player is mounted. */
export const audioRef: { current: GlobalAudioHandle | null } = { current: null };

/** The app's one player for short effects. It has nothing to show. */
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

/** Plays an effect, also beside a voice. Without one, what is playing goes on. */
export function playAudio(source?: SoundFile | null, options?: Options) {
  if (!source) return undefined;
  return audioRef.current?.onPlayAudio(source, options);
}

/** `playAudio` for an effect that ends when the learner leaves the screen. */
export function useScreenAudio() {
  const latest = useRef<PlayingSound>(undefined);
  useFocusEffect(useCallback(() => () => latest.current?.stop(), []));

  return (source?: SoundFile | null, options?: Options) => {
    latest.current = playAudio(source, options) ?? latest.current;
  };
}

export const pauseAudio = () => audioRef.current?.onPause();
