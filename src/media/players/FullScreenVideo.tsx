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

/** Milliseconds between two looks at the time. */
const PROGRESS_EVERY = osName === 'ios' ? 50 : 150;
/** Nobody waits longer (ms) for a picture without being offered a way out. */
const PATIENCE = 10_000;

interface Props extends Pick<
  MediaPlayerProps,
  'playInBackground' | 'onLoad' | 'onReadyForDisplay'
> {
  uri?: string;
  paused: boolean;
  /** Asked for by a tap, by the slider, or by what keeps the film from playing. */
  setPaused: (paused: boolean) => void;
  /** The learner has tapped the film, which is now paused or plays on. */
  onTap?: (paused: boolean) => void;
  /** Seconds; the length is 0 until it is known. */
  onMove?: (time: number, duration: number) => void;
  onGrab?: () => void;
  onDrop?: () => void;
  onEnd: () => void;
  onError: () => void;
  /** No picture has come for a long time. */
  onStuck: () => void;
  /** It has ended or failed: nothing plays any more, and nothing can be pressed. */
  isOver: boolean;
  /** Stands over a film that has failed, or was never there. */
  note?: string;
  /** The learner tries once more to see it: it is no longer over. */
  onReload: () => void;
}

/** Plays by itself over the whole screen. A tap pauses it, and its time can be dragged. */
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
  // The learner can pause beneath it.
  waiting: { pointerEvents: 'none' },
  clear: { backgroundColor: CommonColors.transparent },
});
