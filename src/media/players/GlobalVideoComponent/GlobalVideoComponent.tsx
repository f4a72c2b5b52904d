/*
 * Puts a video, its controls, a time line or slider and a loading indicator on top of each other.
 * `useVideo` keeps the state of the video: presses and drags become calls of its functions or
 * events for its reducer, the player's callbacks go through it too, and the resulting state
 * decides which layers are drawn. The subtitle mode and the speed are kept apart from it, by
 * `useChoice`. The parent can steer through the ref, and can overrule the pause state with
 * `paused`.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { showError } from '#/components/toasts/toast-facade';
import { LOADING_MODE } from '#/constants/interface';
import { SPEED, SUBS } from '#/constants/media';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import { TrackedVideoPlayer } from '../tracked-players';
import { useChoice } from './choice';
import { Controls, HiddenControls } from './Controls';
import { canSeek } from './seeking';
import { PlaysOn } from './PlaysOn';
import { TimeLine } from './TimeLine';
import { TimeSlider } from './TimeSlider';
import { useVideo } from './use-video';
import type { GlobalVideoProps } from './video-props';
import { isWaiting, playedShare } from './video-state';

/**
 * The order counts: the first mode is chosen at the start, but for speeds it is the second item.
 */
const ALL_MODES = Object.values(SUBS);
const ALL_SPEEDS = Object.values(SPEED);

/** The app's video player with controls. By default, it plays as soon as it can. */
export function GlobalVideoComponent({
  ref,
  uri,
  startAfter,
  CC = ALL_MODES,
  changeSubTitle,
  speeds = ALL_SPEEDS,
  onChangeSpeed,
  isShowSubTitle = true,
  isShowSpeed = true,
  isShowIconLeftRight = true,
  isShowIconController = true,
  showSliderTimer = false,
  disableSliderTimer = true,
  isShowSliderTimer = true,
  paused,
  rests = false,
  onReady,
  onChangePause,
  onEnded,
  onError,
  onTouch,
  onChangeDuration,
  getTimeNow,
  getPauseState,
  style = styles.place,
  ...playerProps
}: GlobalVideoProps) {
  /** Whether the learner has started the video by a press. If so, they are told when it fails. */
  const isAskedFor = useRef(false);
  const host = {
    ref,
    uri,
    startAfter,
    onReady,
    onChangePause,
    // A failure without a press before it shows no message. Clearing the flag limits each press to
    // one message, while the parent hears of every failure.
    onError() {
      if (isAskedFor.current) showError({});
      isAskedFor.current = false;
      onError?.();
    },
    onTouch,
    getTimeNow,
    getPauseState,
  };
  const { player, state, isAway, send, changePause, playTo, jump, ...video } = useVideo(host);
  const { isPaused, duration } = state;
  // `paused` overrules the video's own state in both directions, and being away overrules both:
  // with `paused` false and `isPaused` true the video plays, unless the learner is away.
  const isHeld = isAway || (paused ?? isPaused);
  const isLoading = isWaiting(state);
  const [mode, chooseNextMode] = useChoice(CC, 0, changeSubTitle);
  // A list with a single speed starts with that one, and an empty list gives 1.
  const [speed = 1, chooseNextSpeed] = useChoice(speeds, 1, onChangeSpeed);

  const playButton = {
    isPaused,
    onPress() {
      isAskedFor.current = isPaused;
      changePause();
      onTouch?.();
    },
  };
  const controls = state.areControlsShown ? (
    <Controls
      {...playButton}
      mode={isShowSubTitle ? mode : undefined}
      speed={isShowSpeed ? speed : undefined}
      hasJumps={isShowIconLeftRight && canSeek}
      onHide={() => {
        send({ type: 'showControls', isShown: false });
        onTouch?.();
      }}
      onBack={() => jump('back')}
      onForward={() => jump('forward')}
      onChangeMode={() => {
        chooseNextMode();
        // The mode is kept outside the reducer, which otherwise wouldn't notice this use of the
        // controls.
        send({ type: 'use' });
      }}
      onChangeSpeed={() => {
        chooseNextSpeed();
        send({ type: 'use' });
      }}
    />
  ) : (
    <HiddenControls
      {...playButton}
      onShow={() => send({ type: 'showControls', isShown: true })}
      onBack={() => jump('back')}
    />
  );

  // A new `uri` or `build` changes the key and so mounts a new player. The event handlers stand
  // after `playerProps`, so that the parent's props can't replace them.
  return (
    <View style={[styles.frame, style]}>
      {!!uri && !state.buildDue && (
        <PlaysOn isPlaying={!rests && !isHeld}>
          <TrackedVideoPlayer
            key={`${state.build} ${uri}`}
            ref={player}
            source={{ uri }}
            resizeMode="contain"
            rate={speed}
            paused={isHeld}
            muted={state.isMuted}
            {...playerProps}
            {...video.playerEvents}
            style={StyleSheet.absoluteFill}
            onReadyForDisplay={() => video.handleChangeLoading(false)}
            onLoad={(event) => {
              video.load(event.duration);
              onChangeDuration?.(event.duration);
            }}
            onEnd={() => {
              // Rewinds and pauses first, so that a parent that calls `playVideo(true)` in
              // `onEnded` has the last word.
              video.end();
              onEnded?.();
            }}
          />
        </PlaysOn>
      )}
      {!isLoading && isShowIconController && controls}
      {showSliderTimer && duration > 0 ? (
        <TimeSlider
          share={playedShare(state)}
          isOpen={!disableSliderTimer}
          canSeek={canSeek}
          onGrab={() => changePause(true, false)}
          onDrop={(share) => {
            if (!canSeek) return;
            // A share of 0.25 in a video of 20 seconds leads to second 5. The video then plays,
            // even if it was paused before the grab.
            playTo(share * duration);
            changePause(false, false);
          }}
        />
      ) : (
        (showSliderTimer || isShowSliderTimer) && <TimeLine share={playedShare(state)} />
      )}
      {isLoading && (
        <Loading
          mode={LOADING_MODE.SMALL}
          color={CommonColors.jade_green2}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

/**
 * A `style` from the parent replaces `place` and has to bring its own height, because the player
 * fills the frame without stretching it.
 */
const styles = StyleSheet.create({
  // Keeps the video on top of the content below it, because the slider's thumb extends a little over that
  // content.
  frame: { zIndex: 1, backgroundColor: CommonColors.black },
  place: { width: '100%', height: ratioH(233) },
});
