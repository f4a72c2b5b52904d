import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { AutoPlayVideoView } from '#/media/players/AutoPlayVideoView';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';

interface Props {
  uri: string;
  /** Whether the outline's entrance animation has ended. The sound waits for that. */
  hasArrived: boolean;
}

/**
 * Plays the introduction of a situation when the outline's entrance animation has ended, and again each time
 * the learner comes back. If the situation loads only after the animation, the first visit stays silent.
 */
export function IntroSound({ uri, hasArrived }: Props) {
  const player = useRef<VideoViewHandle>(null);
  const [isLate] = useState(hasArrived);
  const isFocused = useIsFocused();

  // The introduction stays silent if the learner has already opened the talk.
  const introduce = useEffectEvent(() => {
    if (!isLate && isFocused) player.current?.handleChangePause(false);
  });
  useEffect(() => {
    if (hasArrived) introduce();
  }, [hasArrived]);
  // The player starts by itself when the learner comes back. This makes it start from the beginning.
  useEffect(() => {
    if (isFocused) player.current?.seek(0);
  }, [isFocused]);

  function rest() {
    player.current?.seek(0);
    player.current?.handleChangePause(true);
  }
  return <AutoPlayVideoView ref={player} audioOnly source={{ uri }} onEndCallBack={rest} />;
}
