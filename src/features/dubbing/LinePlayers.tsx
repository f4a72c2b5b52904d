import { showError } from '#/components/toasts/toast-facade';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';

import type { DubbedLine } from './logic/lines';
import type { useLinePlayer } from './use-line-player';

interface Props {
  player: ReturnType<typeof useLinePlayer>;
  uri: string;
  backgroundUri: string;
  line?: DubbedLine;
  rate: number;
  /** Something lies over the dub: all stands until it has gone. */
  isHeld: boolean;
}

/** Often enough (ms) that nothing of the next line is heard after a short one. */
const LOOKS_EVERY = 50;

/** The film in its place, and the two sounds of a dub. */
export function LinePlayers({ player, uri, backgroundUri, line, rate, isHeld }: Props) {
  const { clip, background, voice, playing, isMuted, end, follow } = player;
  return (
    <>
      <GlobalVideoComponent
        ref={clip}
        uri={uri}
        isShowIconController={false}
        progressUpdateInterval={LOOKS_EVERY}
        rate={rate}
        paused={isHeld || !playing.clip}
        muted={isMuted}
        getTimeNow={follow}
        getPauseState={(isPaused) => isPaused && end('clip')}
        onError={showError}
      />
      {!!backgroundUri && (
        <TrackedAudioPlayer
          ref={background}
          source={{ uri: backgroundUri }}
          volume={0.9}
          rate={rate}
          paused={isHeld || !playing.background}
          onEnd={() => end('background')}
        />
      )}
      {!!line?.audio && (
        <TrackedAudioPlayer
          ref={voice}
          source={{ uri: line.audio }}
          // As long as the line is at this speed, however fast the film ran for the take.
          rate={rate * (line.timeMultiply ?? 1)}
          paused={isHeld || !playing.voice}
          onEnd={() => end('voice')}
          onError={() => {
            // One that nobody has asked for fails in silence.
            if (playing.voice) showError();
            end('voice');
          }}
        />
      )}
    </>
  );
}
