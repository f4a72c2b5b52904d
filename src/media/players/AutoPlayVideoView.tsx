import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useImperativeHandle, useRef, type Ref } from 'react';

import { VOLUME } from '#/constants/media';
import { osName } from '#/platform/device';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/playback/media-player-props';

import type { VideoViewHandle } from './LessonVideoView';
import { usePaused, usePauseRules } from './pause-rules';

interface Props extends Omit<MediaPlayerProps, 'ref' | 'paused' | 'onEnd'> {
  /** While it is muted, the handle is deaf. */
  ref?: Ref<VideoViewHandle>;
  /** Starts and stops it each time it changes. */
  autoPlay?: boolean;
  /** Nothing can start it until this ends, which does. */
  isMute?: boolean;
  /** At each end, also when it repeats. */
  onEndCallBack?: () => void;
}

/**
 * Plays by itself whenever the learner comes back to its screen: background sounds, mostly. Only the
 * first time, `autoPlay` decides.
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
