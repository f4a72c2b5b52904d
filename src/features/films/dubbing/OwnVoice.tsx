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
  /** Called when the take has been played to its end, was paused by the phone, or can't be played. */
  onEnd: () => void;
}

/** Plays the learner's last take of a line. */
export const OwnVoice = ({ ref, line, rate, isPlaying, onEnd }: Props) =>
  !!line?.audio && (
    <TrackedAudioPlayer
      ref={ref}
      playsAlong
      endsWhenCutOff
      source={{ uri: line.audio }}
      rate={rate}
      paused={!isPlaying}
      onEnd={onEnd}
      onPlaybackRefused={onEnd}
      onError={() => {
        // Shows no error while the take is only loading, because the learner hasn't asked to hear it.
        if (isPlaying) showError();
        onEnd();
      }}
    />
  );
