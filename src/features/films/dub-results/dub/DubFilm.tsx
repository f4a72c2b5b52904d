import { useRef, useState } from 'react';

import type { DubVideo } from '#/features/films/videos/records';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';

import type { Take } from '../replay/replay';
import { ReplayedTakes, type ReplayHandle } from '../replay/ReplayedTakes';

interface Props {
  video: DubVideo;
  backgroundUri?: string;
  takes: readonly Take[];
}

/** The film's volume. It is a little low, so that the learner's voice stands out. */
const VOLUME = 0.85;

/** The film as the learner has dubbed it. */
export function DubFilm({ video, backgroundUri, takes }: Props) {
  const replay = useRef<ReplayHandle>(null);
  const [isShown, setShown] = useState(false);
  const [isPaused, setPaused] = useState(false);
  const background = backgroundUri || video.link_background;

  return (
    <>
      <GlobalVideoComponent
        rests
        uri={background || video.link}
        // A film that still has its own voices is muted. Otherwise they would talk over the learner's.
        muted={!background}
        volume={VOLUME}
        isShowSpeed={false}
        isShowSubTitle={false}
        isShowIconLeftRight={false}
        onReady={() => setShown(true)}
        getPauseState={setPaused}
        getTimeNow={(seconds) => replay.current?.follow(seconds)}
      />
      <ReplayedTakes ref={replay} takes={takes} isPlaying={isShown && !isPaused} />
    </>
  );
}
