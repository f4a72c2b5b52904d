import { useEffect, useEffectEvent, useState, type RefObject } from 'react';

import { useTimers } from '#/hooks/timers';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';
import { trackingError } from '#/services/tracking';

import { GlobalVideo } from '../widgets/GlobalVideo';

interface Props {
  ref: RefObject<VideoViewHandle | null>;
  uri: string;
  /** True while the learner records. The video then neither starts by itself nor reacts to touches. */
  isHeld?: boolean;
  /** Called when the video has ended, or can't be played. */
  onOver?: () => void;
}

/** How long the learner sees the page before the video starts, in milliseconds. */
const STARTS_AFTER = 600;

/** The video at the top of a guide step. */
export function StepVideo({ ref, uri, isHeld = false, onOver }: Props) {
  const [isReady, setReady] = useState(false);

  const after = useTimers();
  const start = useEffectEvent(() => {
    setReady(true);
    if (!isHeld) ref.current?.handleChangePause(false);
  });
  useEffect(() => after(STARTS_AFTER, () => start()), [after]);

  return (
    <GlobalVideo
      ref={ref}
      source={{ uri }}
      style={SHAPE}
      isDisablePlay={!isReady || isHeld}
      onEnd={onOver}
      onError={() => {
        trackingError({ error_type: 'play_video_fail', link: uri });
        onOver?.();
      }}
    />
  );
}

const SHAPE = { width: '100%', aspectRatio: 16 / 9 } as const;
