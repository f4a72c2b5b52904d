import { useImperativeHandle, useRef, useState, type Ref } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

export interface AudioActionHandle {
  /** From the start, also while it plays. */
  handlePlay: () => void;
}

interface Props {
  ref: Ref<AudioActionHandle>;
  url: string;
}

/** Of a click, which comes with nearly every press. */
const VOLUME = 0.2;

/** The click of a world's buttons. It is loaded before the first press, so that it comes with it. */
export function AudioAction({ ref, url }: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  const [paused, setPaused] = useState(true);
  useImperativeHandle(ref, () => ({
    handlePlay() {
      setPaused(false);
      player.current?.seek(0);
    },
  }));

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
