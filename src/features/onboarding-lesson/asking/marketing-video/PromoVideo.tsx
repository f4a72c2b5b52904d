/*
 * Plays a video, asks for a rating at a set moment, and offers a close button at the end or after
 * too long a wait. The player's events fill the state, and the rest follows from it: `isWaiting`
 * shows the spinner and starts the timer for the close button, and `time` over `duration` places
 * the slider. The learner's presses, the pause rules and the rating all stop the video through the
 * same `paused` flag. Without an address `ended` starts as true, so no player is mounted and the
 * close button is there at once.
 */
import { Image } from 'expo-image';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { VOLUME } from '#/constants/media';
import { ModalRating, type ModalRatingHandle } from '#/features/ratings/ModalRating';
import { onUpdateStatusRatingOnboard } from '#/features/ratings/store/actions';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { TimeSlider } from '#/media/players/GlobalVideoComponent/TimeSlider';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { osName } from '#/platform/device';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  video_url?: string;
  /** Over the video, once that has ended. */
  thumbnail?: string;
  /** When the learner is asked whether they like the app, in milliseconds from the start. */
  popup_timestamp?: number;
  onClose: () => void;
}

/** Milliseconds between two looks at the time. */
const PROGRESS_EVERY = osName === 'ios' ? 50 : 150;
/** Nobody waits longer (ms) for a picture without being offered the way out. */
const PATIENCE = 10_000;

/** Fills the screen. The way out comes with the video's end, or when there is nothing to watch. */
export function PromoVideo({ video_url, thumbnail, popup_timestamp, onClose }: Props) {
  const dispatch = useDispatch();
  const player = useRef<MediaPlayerHandle>(null);
  const prompt = useRef<ModalRatingHandle>(null);
  // Remains true after the first prompt, so a learner who seeks back past the moment isn't asked
  // twice. It is a ref because progress reports must see the change at once, without a new render.
  const promptShown = useRef(false);
  // Also tells a video that failed before its first frame from one that was seen. If it ended with
  // neither a picture nor a thumbnail, a note is shown instead of a blank screen.
  const [hasPicture, setHasPicture] = useState(false);
  const [isBuffering, setBuffering] = useState(false);
  const [paused, setPaused] = useState(false);
  // Set by a player error as well as by the real end, so a video that fails leads to the same way
  // out. Nothing sets it back to false.
  const [ended, setEnded] = useState(!video_url);
  // Stays true once set: a close button that has been offered doesn't go away when the video
  // recovers.
  const [isStuck, setStuck] = useState(false);
  const [time, setTime] = useState(0);
  // Zero until the video has loaded. The slider stays closed till then, and its share is given as
  // 0 rather than divided by zero.
  const [duration, setDuration] = useState(0);
  const pause = () => setPaused(true);
  usePauseRules(pause);

  // True while the video should be running but has nothing to show, either before its first
  // picture or while it buffers. A pause ends the wait, so a paused video doesn't use up the
  // patience.
  const isWaiting = !paused && !ended && (!hasPicture || isBuffering);
  useEffect(() => {
    if (!isWaiting) return undefined;
    // Each wait has its own ten seconds. After a wait of 6 seconds the cleanup drops the timer, so
    // another of 6 doesn't add up to 12 and bring the close button.
    const timer = setTimeout(() => setStuck(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  function handleProgress({ currentTime }: { currentTime: number }) {
    setTime(currentTime);
    // A progress report ends the buffering state too, so the spinner doesn't depend on `onBuffer`
    // alone to go away.
    setBuffering(false);
    if (popup_timestamp === undefined || promptShown.current) return;
    // The player counts in seconds and `popup_timestamp` in milliseconds: 12000 becomes 12, and
    // the first report at 12 seconds or later opens the prompt. A seek beyond that moment
    // therefore counts as reaching it.
    if (currentTime < popup_timestamp / 1000) return;
    promptShown.current = true;
    pause();
    prompt.current?.onShow();
  }

  const rate = (is_like_onboard_flow: boolean) =>
    dispatch(onUpdateStatusRatingOnboard({ data: { is_like_onboard_flow } }));

  return (
    <View style={styles.screen}>
      {!!video_url && (
        <TrackedVideoPlayer
          ref={player}
          source={{ uri: video_url }}
          resizeMode="cover"
          volume={VOLUME}
          paused={paused || ended}
          playInBackground
          progressUpdateInterval={PROGRESS_EVERY}
          style={StyleSheet.absoluteFill}
          onLoad={(event) => setDuration(event.duration)}
          onReadyForDisplay={() => setHasPicture(true)}
          onBuffer={(event) => setBuffering(event.isBuffering)}
          onProgress={handleProgress}
          onPlaybackRefused={pause}
          onEnd={() => setEnded(true)}
          onError={() => setEnded(true)}
        />
      )}
      <Pressable
        label={paused ? 'Phát video' : 'Dừng video'}
        activeOpacity={1}
        disabled={ended}
        style={styles.touch}
        onPress={() => setPaused(!paused)}
      >
        {paused && !ended && (
          <View style={styles.sign}>
            <Icon name="play" filled size={ratioW(48)} color={CommonColors.white} />
          </View>
        )}
      </Pressable>
      {ended && !hasPicture && !thumbnail ? (
        <View style={[styles.touch, styles.note]}>
          <Text size={16} style={styles.noteText}>
            {'Video chưa mở được.\nBạn đóng lại để học tiếp nhé!'}
          </Text>
        </View>
      ) : ended ? (
        <Image source={thumbnail} style={StyleSheet.absoluteFill} contentFit="cover" />
      ) : (
        <TimeSlider
          share={duration > 0 ? Math.min(time / duration, 1) : 0}
          isOpen={canSeek && duration > 0}
          canSeek={canSeek}
          look={LOOK}
          style={styles.slider}
          onGrab={() => {}}
          onDrop={(share) => {
            // The slider gives a share from 0 to 1 and the player wants seconds: 0.25 of an
            // 80-second video seeks to 20.
            player.current?.seek(share * duration);
            // Puts the slider at its new place right away, without waiting for the next progress
            // report.
            setTime(share * duration);
            // Letting go of the slider also starts a video that was paused.
            setPaused(false);
          }}
        />
      )}
      {isWaiting && <Loading style={[styles.waiting, hasPicture && styles.clear]} />}
      {(ended || isStuck) && (
        <Pressable label="Đóng video" hitSlop={hitSlop} style={styles.close} onPress={onClose}>
          <Icon name="x" size={ratioW(24)} color={CommonColors.white} />
        </Pressable>
      )}
      <ModalRating
        ref={prompt}
        handleStop={() => rate(true)}
        handleClose={() => {
          rate(false);
          // Undoes the pause that came with the prompt.
          setPaused(false);
        }}
      />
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

/**
 * Both sizes are halved for the corner radius below, which makes the play sign and the close
 * button round.
 */
const SIGN = ratioW(100);
const CLOSE = ratioW(32);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.black },
  touch: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  note: { pointerEvents: 'none' },
  noteText: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.white },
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
  close: {
    position: 'absolute',
    top: ratioW(50),
    right: ratioW(24),
    width: CLOSE,
    height: CLOSE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CLOSE / 2,
    backgroundColor: CommonColors.shadow2,
  },
});
