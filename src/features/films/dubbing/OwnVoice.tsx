import type { Ref } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

import type { DubbedLine } from './logic/lines';

interface Props {
  ref?: Ref<MediaPlayerHandle>;
  line?: DubbedLine;
  rate?: number;
  isPlaying: boolean;
  /** It has come to its end, or can't be played. */
  onEnd: () => void;
}

/** The learner's last take of a line. */
export const OwnVoice = ({ ref, line, rate, isPlaying, onEnd }: Props) =>
  !!line?.audio && (
    <TrackedAudioPlayer
      ref={ref}
      playsAlong
      source={{ uri: line.audio }}
      rate={rate}
      paused={!isPlaying}
      onEnd={onEnd}
      onError={() => {
        // One that nobody has asked for fails in silence.
        if (isPlaying) showError();
        onEnd();
      }}
    />
  );
