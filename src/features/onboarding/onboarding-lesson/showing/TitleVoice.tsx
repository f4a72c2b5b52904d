import { useEffect, useEffectEvent, useState } from 'react';

import { VOLUME } from '#/constants/media';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';

/** If the audio makes no progress for this many milliseconds, the title counts as read. */
const SILENCE = 4000;

interface Props {
  uri: string;
  isOver: boolean;
  /** Called when the title has been read, or can't be. */
  onOver: () => void;
}

/** Reads a title aloud. `onOver` is always called, even if the audio fails or hangs. */
export function TitleVoice({ uri, isOver, onOver }: Props) {
  const isHeld = usePauseRules();
  const [position, setPosition] = useState(0);

  const giveUp = useEffectEvent(onOver);
  const after = useTimers();
  useEffect(
    () => (isHeld || isOver ? undefined : after(SILENCE, () => giveUp())),
    [position, isHeld, isOver, after],
  );

  return (
    <TrackedAudioPlayer
      source={{ uri }}
      volume={VOLUME}
      paused={isHeld || isOver}
      onProgress={({ currentTime }) => setPosition(currentTime)}
      onEnd={onOver}
      onError={onOver}
      onPlaybackRefused={onOver}
    />
  );
}
