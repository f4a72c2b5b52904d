import { useImperativeHandle, useRef, useState, type Ref } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { useQuietSound } from '#/platform/playback/quiet-sound';

export interface AudioActionHandle {
  /** Plays the click from its start, even if it is still playing. */
  handlePlay: () => void;
}

interface Props {
  ref: Ref<AudioActionHandle>;
  url: string;
}

/** Quiet, because nearly every press plays the click. */
const VOLUME = 0.2;

/** The click of a world's buttons. It loads before the first press, so that it plays without a delay. */
export function AudioAction({ ref, url }: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  const [paused, setPaused] = useState(true);
  const playQuietly = useQuietSound(url, VOLUME);
  useImperativeHandle(ref, () => ({
    handlePlay() {
      if (playQuietly) return playQuietly();
      setPaused(false);
      player.current?.seek(0);
    },
  }));

  if (playQuietly) return null;
  return (
    <MediaPlayer
      ref={player}
      audioOnly
      playsAlong
      source={{ uri: url }}
      volume={VOLUME}
      paused={paused}
      onEnd={() => setPaused(true)}
    />
  );
}
