import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { VOLUME } from '#/constants/media';
import { useTimers } from '#/hooks/timers';
import { osName } from '#/platform/device';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { BrokenVideo } from './BrokenVideo';
import { canSeek } from './GlobalVideoComponent/seeking';
import { TimeSlider } from './GlobalVideoComponent/TimeSlider';
import { usePauseRules } from './pause-rules';
import { TrackedVideoPlayer } from './tracked-players';

/** How often the film's time is updated, in milliseconds. */
const PROGRESS_EVERY = osName === 'ios' ? 50 : 150;
/** How long the film may load or buffer before `onStuck` is called, in milliseconds. */
const PATIENCE = 10_000;

interface Props extends Pick<
  MediaPlayerProps,
  'playInBackground' | 'onLoad' | 'onReadyForDisplay'
> {
  uri?: string;
  paused: boolean;
  /**
   * Called when the film should pause or play, because of a tap or the slider, or because something keeps it
   * from playing.
   */
  setPaused: (paused: boolean) => void;
  /** Called after a tap on the film, with whether it is paused now. */
  onTap?: (paused: boolean) => void;
  /** Called while the film plays. Both values are in seconds, and `duration` is 0 until it is known. */
  onMove?: (time: number, duration: number) => void;
  onGrab?: () => void;
  onDrop?: () => void;
  onEnd: () => void;
  onError: () => void;
  /** Called when the film has been loading for too long, so that the parent can offer a way out. */
  onStuck: () => void;
  /** True once the film has ended or failed. Nothing plays then, and the film can't be pressed. */
  isOver: boolean;
  /** The message over a film that has failed or is missing. */
  note?: string;
  /** Called when the learner tries again after a failure. The parent must then turn `isOver` off. */
  onReload: () => void;
}

/** A film that fills the screen. A tap pauses or plays it, and a slider seeks in it. */
export function FullScreenVideo({
  uri,
  paused,
  setPaused,
  onTap,
  onMove,
  onGrab = () => {},
  onDrop,
  playInBackground,
  onLoad,
  onReadyForDisplay,
  onEnd,
  onError,
  onStuck,
  isOver,
  note,
  onReload,
}: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  const [hasPicture, setHasPicture] = useState(false);
  const [hasFailed, setFailed] = useState(!uri);
  const [isBuffering, setBuffering] = useState(false);
  const [time, setTime] = useState(0);
  const [duration, setDuration] = useState(0);
  const pause = () => setPaused(true);
  usePauseRules(pause);
  const after = useTimers();

  const isWaiting = !paused && !isOver && (!hasPicture || isBuffering);
  const tellStuck = useEffectEvent(onStuck);
  useEffect(() => {
    if (!isWaiting) return undefined;
    return after(PATIENCE, () => tellStuck());
  }, [isWaiting, after]);

  function reload() {
    setFailed(false);
    onReload();
  }

  return (
    <View style={styles.screen}>
      {!!uri && (
        <TrackedVideoPlayer
          ref={player}
          source={{ uri }}
          resizeMode="cover"
          volume={VOLUME}
          paused={paused || isOver}
          playInBackground={playInBackground}
          progressUpdateInterval={PROGRESS_EVERY}
          style={StyleSheet.absoluteFill}
          onLoad={(event) => {
            setDuration(event.duration);
            onLoad?.(event);
          }}
          onReadyForDisplay={() => {
            setHasPicture(true);
            onReadyForDisplay?.();
          }}
          onBuffer={(event) => setBuffering(event.isBuffering)}
          onProgress={({ currentTime }) => {
            setTime(currentTime);
            setBuffering(false);
            onMove?.(currentTime, duration);
          }}
          onPlaybackRefused={pause}
          onEnd={onEnd}
          onError={() => {
            setFailed(true);
            onError();
          }}
        />
      )}
      <Pressable
        label={paused ? 'Phát video' : 'Dừng video'}
        activeOpacity={1}
        disabled={isOver}
        style={styles.touch}
        onPress={() => {
          setPaused(!paused);
          onTap?.(!paused);
        }}
      >
        {paused && !isOver && (
          <View style={styles.sign}>
            <Icon name="play" filled size={ratioW(48)} color={CommonColors.white} />
          </View>
        )}
      </Pressable>
      {isOver && hasFailed && !!note && (
        <BrokenVideo text={note} onReload={uri ? reload : undefined} />
      )}
      {!isOver && (
        <TimeSlider
          share={duration > 0 ? Math.min(time / duration, 1) : 0}
          isOpen={canSeek && duration > 0}
          canSeek={canSeek}
          look={LOOK}
          style={styles.slider}
          onGrab={onGrab}
          onDrop={(share) => {
            player.current?.seek(share * duration);
            setTime(share * duration);
            setPaused(false);
            onDrop?.();
          }}
        />
      )}
      {isWaiting && <Loading style={[styles.waiting, hasPicture && styles.clear]} />}
    </View>
  );
}

const LOOK = {
  thumb: 0,
  heldThumb: ratioW(8),
  line: ratioW(2),
  heldLine: ratioW(4),
  thumbColor: CommonColors.jade_green,
  playedColor: CommonColors.white,
  restColor: CommonColors.white_02,
};

const SIGN = ratioW(100);

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: CommonColors.black },
  touch: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  sign: {
    width: SIGN,
    height: SIGN,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIGN / 2,
    backgroundColor: CommonColors.shadow2,
  },
  slider: {
    bottom: ratioW(30),
    alignSelf: 'center',
    width: ratioW(300),
    height: ratioW(40),
    paddingBottom: 0,
    justifyContent: 'center',
  },
  // Lets taps through, so that the learner can pause the film while it is loading.
  waiting: { pointerEvents: 'none' },
  clear: { backgroundColor: CommonColors.transparent },
});
