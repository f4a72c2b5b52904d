import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { AutoPlayVideoView } from '#/media/players/AutoPlayVideoView';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';

interface Props {
  uri: string;
  /** The outline has come up: now it may be heard. */
  hasArrived: boolean;
}

/**
 * Introduces a situation: once when its outline has come up, and once at each return. One that is
 * known only later keeps silent until then.
 */
export function IntroSound({ uri, hasArrived }: Props) {
  const player = useRef<VideoViewHandle>(null);
  const [isLate] = useState(hasArrived);
  const isFocused = useIsFocused();

  // Whoever was quick is in the talk by then.
  const introduce = useEffectEvent(() => {
    if (!isLate && isFocused) player.current?.handleChangePause(false);
  });
  useEffect(() => {
    if (hasArrived) introduce();
  }, [hasArrived]);
  // At a return it goes on by itself.
  useEffect(() => {
    if (isFocused) player.current?.seek(0);
  }, [isFocused]);

  function rest() {
    player.current?.seek(0);
    player.current?.handleChangePause(true);
  }
  return <AutoPlayVideoView ref={player} audioOnly source={{ uri }} onEndCallBack={rest} />;
}
