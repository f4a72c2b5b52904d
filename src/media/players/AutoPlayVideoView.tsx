import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';

import { VOLUME } from '#/constants/media';
import { osName } from '#/platform/device';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/playback/media-player-props';

import type { VideoViewHandle } from './LessonVideoView';
import { usePaused, usePauseRules } from './pause-rules';

interface Props extends Omit<MediaPlayerProps, 'ref' | 'paused' | 'onEnd'> {
  ref?: Ref<VideoViewHandle>;
  /** Starts or stops playing each time it changes. */
  autoPlay?: boolean;
  /**
   * While this is set, a return to the screen doesn't start the player, and `handleChangePause` does
   * nothing. Turning it off starts the player.
   */
  isMute?: boolean;
  /** Called at each end, even if the file repeats. */
  onEndCallBack?: () => void;
}

/**
 * A player that starts whenever the learner comes back to its screen. `autoPlay` decides whether it already
 * plays when it first appears.
 */
export function AutoPlayVideoView({
  ref,
  autoPlay = false,
  isMute = false,
  onEndCallBack,
  repeat = false,
  volume,
  resizeMode = 'cover',
  ...player
}: Props) {
  const media = useRef<MediaPlayerHandle>(null);
  const [paused, setPaused] = usePaused(autoPlay);
  const isFocused = useIsFocused();

  const isNew = useRef(true);
  const comeBack = useEffectEvent(() => {
    if (isFocused && !isMute && !isNew.current) setPaused(false);
    isNew.current = false;
  });
  useEffect(() => comeBack(), [isFocused, isMute]);

  usePauseRules(() => setPaused(true), { outlastsInterruption: true });

  useImperativeHandle(ref, () => ({
    handleChangePause: (next) => {
      if (!isMute) setPaused(next);
    },
    seek: (seconds) => media.current?.seek(seconds),
  }));

  return (
    <MediaPlayer
      {...player}
      ref={media}
      resizeMode={resizeMode}
      volume={volume || VOLUME}
      repeat={repeat || osName === 'ios'}
      paused={paused}
      onEnd={onEndCallBack}
    />
  );
}
