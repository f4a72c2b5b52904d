/*
 * Plays a YouTube video and keeps the player, the slider, the controls and the lines in step
 * through one reducer. Taps, pause rules and the player's own reports all become events for
 * `watch`, and the resulting state flows back down as props. Effects carry out what props can't:
 * they move the player to a new goal, and tell the parent about the time and the endings. A video
 * that can't be played is replaced as a whole by a message with a button to reload.
 */
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { TimeSlider } from '#/media/players/GlobalVideoComponent/TimeSlider';
import { usePauseRules } from '#/media/players/pause-rules';
import type { SubtitleLine } from '#/media/subtitle-cards/follow';
import { EmbeddedVideo } from '#/platform/playback/embedded-video';
import type { EmbeddedVideoHandle } from '#/platform/playback/embedded-video-engine';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';
import { youTubeIdFromLink } from '#/utils/links';

import { ControlRow } from './ControlRow';
import { Script } from './Script';
import { PlaySign, StateVideoPause, StateVideoPlay } from './StateVideo';
import { isLoading, openVideo, watch, type Watching, type WatchingEvent } from './watching';

interface Props {
  name?: string;
  link?: string;
  /** The lines, sorted by their times. */
  lines: readonly SubtitleLine[];
  /** Whether the video waits for a tap instead of starting by itself. */
  isHeld: boolean;
  /** Called with the video's position, in seconds. */
  onTime: (time: number) => void;
  /**
   * Called each time the video ends, with its whole length in seconds.
   */
  onEnd: (duration: number) => void;
  onReload: () => void;
}

/** A YouTube video, with its controls and its lines below. */
export function WatchedVideo({
  name = 'Video',
  link,
  lines,
  isHeld,
  onTime,
  onEnd,
  onReload,
}: Props) {
  const player = useRef<EmbeddedVideoHandle>(null);
  // The reducer is created in each render, so it works with the current lines. `openVideo` gets
  // its argument only on the first render: a later change of `isHeld` neither starts nor stops the
  // video.
  const [state, send] = useReducer(
    (before: Watching, event: WatchingEvent) => watch(before, event, lines),
    !isHeld,
    openVideo,
  );
  const { currentTime, duration, goal, endings } = state;
  const videoId = youTubeIdFromLink(link);
  // A link without a video id counts as broken from the first render. An error from the player
  // sets the same flag later.
  const [isBroken, setBroken] = useState(!videoId);
  usePauseRules(() => send({ type: 'pause' }));

  // Runs whenever `goal` is a different object, so a new goal with the same time seeks again. The
  // object is tested and not its time, because 0 is a valid place to go to.
  useEffect(() => {
    if (goal) player.current?.seek(goal.to);
  }, [goal]);
  // An effect event calls the latest `onTime` without making it a dependency. The parent passes a
  // new function on each render, which would otherwise run the effect again although the time is
  // the same.
  const tellTime = useEffectEvent(() => onTime(currentTime));
  useEffect(() => tellTime(), [currentTime]);
  const tellEnd = useEffectEvent(() => onEnd(duration));
  // Nothing is reported until `endings` is set, so mounting the video doesn't count as an end.
  // After that, each change of it reports one end.
  useEffect(() => {
    if (endings) tellEnd();
  }, [endings]);

  // Has to stay below all the hooks, because React needs them to run in the same order on every
  // render.
  if (isBroken) return <BrokenVideo onReload={onReload} />;
  // The pressable comes last in the picture, so it lies above the player and the overlays. Until
  // the duration is known, the slider's share is 0, which avoids dividing by zero. With a duration
  // of 120 seconds, a time of 30 gives a share of 0.25, and a drop at 0.5 seeks to 60.
  return (
    <>
      <View style={styles.picture}>
        <EmbeddedVideo
          ref={player}
          videoId={videoId ?? ''}
          title={name}
          paused={!state.isPlaying}
          style={styles.video}
          onState={(next) => send({ type: 'player', state: next })}
          onProgress={(event) => send({ type: 'time', ...event })}
          onError={() => setBroken(true)}
          onPlaybackRefused={() => send({ type: 'pause' })}
        />
        <Overlays {...state} />
        {/* Covers the embedded player, which would otherwise receive the taps. */}
        <Pressable
          label={state.isPlaying ? 'Dừng video' : 'Phát video'}
          activeOpacity={1}
          style={StyleSheet.absoluteFill}
          onPress={() => send({ type: 'tap' })}
        />
      </View>
      <TimeSlider
        share={duration && Math.min(currentTime / duration, 1)}
        isOpen={duration > 0}
        isDraggable={false}
        canSeek
        onDrop={(share) => send({ type: 'seek', to: share * duration })}
        style={styles.slider}
      />
      <ControlRow state={state} send={send} />
      <Script state={state} lines={lines} send={send} />
    </>
  );
}

/**
 * `isChoose` is undefined until there is a tap to confirm, and then tells whether the video was
 * playing at that tap. If it is true and the time is 40, a paused video shows no lasting play
 * icon. At time 0, or if `isChoose` is false, it does.
 */
function Overlays(state: Watching) {
  const { isPlaying, isChoose, currentTime } = state;
  return (
    <>
      {isLoading(state) && <Loading size={ratioW(60)} style={styles.black} />}
      {isChoose !== undefined && (
        <>
          <StateVideoPlay isPlay={isChoose} />
          <StateVideoPause isPlay={isChoose} />
        </>
      )}
      {/* The play icon isn't shown after a tap that has paused the video, because the learner knows how
          to resume it. */}
      {!isPlaying && !(isChoose && currentTime) && <PlaySign />}
    </>
  );
}

/**
 * Has the same size as the video's picture, but also takes the place of the slider, the controls
 * and the lines.
 */
const BrokenVideo = ({ onReload }: { onReload: () => void }) => (
  <View style={[styles.picture, styles.black, styles.broken]}>
    <Text accessibilityLiveRegion="polite" size={16} style={styles.white}>
      Video không khả dụng.
    </Text>
    <Pressable label="Thử lại" hitSlop={15} onPress={onReload}>
      <Icon name="refresh" size={ratioW(28)} color={CommonColors.white} />
    </Pressable>
  </View>
);

/**
 * The factor 0.5625 is 9 / 16, so a width of 400 gives a height of 225. The slider is 32 scaled
 * units narrower than the screen and centred, which leaves 16 on each side, like the padding of
 * the control row.
 */
const styles = StyleSheet.create({
  // Not black, because that would show where an edge of the video lies within a pixel.
  picture: { width: CommonSize.srcWidth, height: CommonSize.srcWidth * 0.5625 },
  video: { width: '100%', height: '100%' },
  black: { backgroundColor: CommonColors.black },
  broken: { alignItems: 'center', justifyContent: 'center', gap: ratioW(16) },
  white: { color: CommonColors.white },
  slider: {
    position: 'relative',
    bottom: 0,
    width: CommonSize.srcWidth - ratioW(32),
    height: ratioW(32),
    paddingBottom: ratioW(12),
    alignSelf: 'center',
  },
});
