import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { showError } from '#/components/toasts/toast-facade';
import { LOADING_MODE } from '#/constants/interface';
import { VOLUME } from '#/constants/media';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { TimeSlider } from '#/media/players/GlobalVideoComponent/TimeSlider';
import type { VideoViewHandle } from '#/media/players/LessonVideoView';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { osName } from '#/platform/device';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** How many seconds before its end a video counts as over. Not every player reports the very end. */
const LAST_MOMENT = osName === 'ios' ? 0 : 0.25;

type PlayerProps = Omit<MediaPlayerProps, 'ref' | 'paused' | 'volume' | 'repeat' | 'audioOnly'>;

interface Props extends PlayerProps {
  ref?: Ref<VideoViewHandle>;
  /** Ignores touches, and hides the slider's thumb. */
  isDisablePlay?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A video without a control bar. A tap pauses or resumes it, and a slider changes the position. */
export function GlobalVideo({
  ref,
  isDisablePlay = false,
  onEnd,
  onError,
  resizeMode = 'cover',
  style,
  containerStyle,
  ...player
}: Props) {
  const video = useRef<MediaPlayerHandle>(null);
  const [paused, setPaused] = useState(true);
  const [picture, setPicture] = useState<'loading' | 'shown' | 'broken'>('loading');
  // Counts the retries. Each retry needs a new player, because a player that has failed can't be used again.
  const [tries, setTries] = useState(0);
  const [duration, setDuration] = useState(0);
  const [time, setTime] = useState(0);
  const pause = () => setPaused(true);
  const isHeld = usePauseRules(pause);

  function seek(seconds: number) {
    setTime(seconds);
    video.current?.seek(seconds);
  }
  useImperativeHandle(ref, () => ({
    seek,
    // A caller can't start the video behind another screen. After a failure, only a press by the learner
    // starts it again, with a new player.
    handleChangePause: (isPaused) => setPaused(isPaused || isHeld || picture === 'broken'),
  }));

  const isOver = (seconds: number) => duration > 0 && seconds + LAST_MOMENT > duration;
  function end() {
    pause();
    seek(0);
    onEnd?.();
  }

  const play = () => setPaused(false);

  function press() {
    if (!paused) return pause();
    if (picture === 'broken') {
      setPicture('loading');
      setTries(tries + 1);
    }
    play();
  }

  return (
    <View style={[styles.frame, style, containerStyle]}>
      <TrackedVideoPlayer
        {...player}
        key={tries}
        ref={video}
        style={StyleSheet.absoluteFill}
        resizeMode={resizeMode}
        volume={VOLUME}
        paused={paused}
        onLoad={(event) => {
          setDuration(event.duration);
          setPicture('shown');
          player.onLoad?.(event);
        }}
        onReadyForDisplay={() => setPicture('shown')}
        onProgress={({ currentTime }) => (isOver(currentTime) ? end() : setTime(currentTime))}
        onEnd={end}
        onError={(error) => {
          pause();
          setPicture('broken');
          // Shows an error only if a retry fails, because the learner asked for the retry.
          if (tries) showError({});
          onError?.(error);
        }}
        onPlaybackRefused={pause}
      />
      <Pressable
        label={paused ? 'Phát video' : 'Dừng video'}
        activeOpacity={1}
        disabled={isDisablePlay}
        style={[styles.overlay, paused && styles.dimmed]}
        onPress={press}
      >
        {paused && picture !== 'loading' && (
          <Icon
            name={picture === 'broken' ? 'refresh' : 'play'}
            filled={picture !== 'broken'}
            size={ratioW(32)}
            color={CommonColors.white}
          />
        )}
      </Pressable>
      {picture === 'loading' && <Loading mode={LOADING_MODE.SMALL} style={styles.spinner} />}
      {duration > 0 && (
        <TimeSlider
          share={Math.min(time / duration, 1)}
          isOpen={!isDisablePlay && canSeek}
          canSeek={canSeek}
          look={isDisablePlay ? WITHOUT_THUMB : LOOK}
          onGrab={pause}
          onDrop={(share) => {
            const chosen = share * duration;
            if (isOver(chosen)) return end();
            seek(chosen);
            play();
          }}
        />
      )}
    </View>
  );
}

const LOOK = {
  thumb: ratioW(12),
  heldThumb: ratioW(18),
  line: ratioW(5),
  heldLine: ratioW(5),
  thumbColor: CommonColors.theme1,
  playedColor: CommonColors.theme2,
  restColor: CommonColors.gray5,
};
const WITHOUT_THUMB = { ...LOOK, thumbColor: CommonColors.transparent };

const styles = StyleSheet.create({
  // The slider's thumb extends a little below the video. `zIndex` draws it over the content there.
  frame: { zIndex: 1, backgroundColor: CommonColors.black },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: CommonColors.shadow2 },
  spinner: {
    ...StyleSheet.absoluteFill,
    backgroundColor: CommonColors.transparent,
    pointerEvents: 'none',
  },
});
