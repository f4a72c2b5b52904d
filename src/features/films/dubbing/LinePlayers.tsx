import { showError } from '#/components/toasts/toast-facade';
import { doubtFile } from '#/features/films/videos/video-cache';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';

import type { DubbedLine } from './logic/lines';
import { OwnVoice } from './OwnVoice';
import type { useLinePlayer } from './use-line-player';

interface Props {
  player: ReturnType<typeof useLinePlayer>;
  uri: string;
  backgroundUri: string;
  line?: DubbedLine;
  rate: number;
}

/**
 * How often the film reports its position, in milliseconds. This is often enough to stop a short line before
 * the next one is heard.
 */
const LOOKS_EVERY = 50;

/**
 * The players of a line: the film, its background sounds without the voices, and the learner's own voice.
 */
export function LinePlayers({ player, uri, backgroundUri, line, rate }: Props) {
  const { clip, background, voice, playing, end, follow } = player;
  return (
    <>
      <GlobalVideoComponent
        rests
        ref={clip}
        uri={uri}
        isShowIconController={false}
        progressUpdateInterval={LOOKS_EVERY}
        rate={rate}
        paused={!playing.clip}
        muted={!!playing.isMuted}
        getTimeNow={follow}
        getPauseState={(isPaused) => isPaused && end('clip')}
        onError={() => {
          doubtFile(uri);
          showError();
        }}
      />
      {!!backgroundUri && (
        <TrackedAudioPlayer
          ref={background}
          playsAlong
          source={{ uri: backgroundUri }}
          volume={0.9}
          rate={rate}
          paused={!playing.background}
          onEnd={() => end('background')}
        />
      )}
      <OwnVoice
        ref={voice}
        line={line}
        // At this rate, the take lasts as long as the line does at the current speed, even if it was
        // recorded at another speed.
        rate={rate * (line?.timeMultiply ?? 1)}
        isPlaying={!!playing.voice}
        onEnd={() => end('voice')}
      />
    </>
  );
}
