import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
  type Ref,
} from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { LOADING_MODE } from '#/constants/interface';
import { SPEED, SUBS } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import type { MediaPlayerHandle, MediaPlayerProps } from '#/platform/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import { usePauseRules } from '../pause-rules';
import { TrackedVideoPlayer } from '../tracked-players';
import { Controls, HiddenControls } from './Controls';
import { useChoice } from './choice';
import { canSeek } from './seeking';
import { TimeLine } from './TimeLine';
import { TimeSlider } from './TimeSlider';
import { jumpFrom, playedShare, START, videoState } from './video-state';

export interface GlobalVideoHandle {
  /** Without a value it toggles. */
  changePause: (paused?: boolean, showControls?: boolean) => void;
  /** From the start, or back to it. */
  playVideo: (play: boolean, mute?: boolean) => void;
  playTo: (seconds: number) => void;
  /** Without a value the video counts as ready. */
  handleChangeLoading: (loading?: boolean) => void;
}

/** What the player itself can be told; here it wins over the controls. */
type PlayerProps = Omit<
  MediaPlayerProps,
  'ref' | 'source' | 'audioOnly' | 'style' | Extract<keyof MediaPlayerProps, `on${string}`>
>;

export interface GlobalVideoProps extends PlayerProps {
  ref?: Ref<GlobalVideoHandle>;
  /** Nothing plays without one. */
  uri?: string;
  /** The subtitle modes to choose from. The host draws the subtitles. */
  CC?: readonly string[];
  changeSubTitle?: (mode: string) => void;
  /** The speeds to choose from; the second one is the first to be played. */
  speeds?: readonly number[];
  onChangeSpeed?: (rate: number) => void;
  isShowSubTitle?: boolean;
  isShowSpeed?: boolean;
  isShowIconLeftRight?: boolean;
  /** Without it the video shows no controls at all. */
  isShowIconController?: boolean;
  /** A slider in place of the line that shows the time. */
  showSliderTimer?: boolean;
  disableSliderTimer?: boolean;
  isShowSliderTimer?: boolean;
  /** The first picture shows. */
  onReady?: () => void;
  /** Before the controls or the handle pause the video or let it play. */
  onChangePause?: (paused: boolean) => void;
  /** By then the video stands paused at its start. */
  onEnded?: () => void;
  /** The learner has used the controls. */
  onTouch?: () => void;
  onChangeDuration?: (seconds: number) => void;
  getTimeNow?: (seconds: number) => void;
  getPauseState?: (paused: boolean) => void;
  /** The place of the video. */
  style?: StyleProp<ViewStyle>;
}

const ALL_MODES = Object.values(SUBS);
const ALL_SPEEDS = Object.values(SPEED);

/** The app's video player with controls. It plays as soon as it can. */
export function GlobalVideoComponent({
  ref,
  uri,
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
  onReady,
  onChangePause,
  onEnded,
  onTouch,
  onChangeDuration,
  getTimeNow,
  getPauseState,
  style = styles.place,
  ...player
}: GlobalVideoProps) {
  const video = useRef<MediaPlayerHandle>(null);
  const [state, send] = useReducer(videoState, START);
  const { isPaused, isLoading, time, duration } = state;
  useDueEvent(state.tickDue, send);
  useDueEvent(state.buildDue, send);
  usePauseRules(() => send({ type: 'hold' }), { outlastsWindows: true });

  const [shownUri, setShownUri] = useState(uri);
  if (shownUri !== uri) {
    setShownUri(uri);
    send({ type: 'newVideo' });
  }

  const [mode, chooseNextMode] = useChoice(CC, 0, changeSubTitle);
  const [speed = 1, chooseNextSpeed] = useChoice(speeds, 1, onChangeSpeed);

  const tellTime = useEffectEvent(() => getTimeNow?.(time));
  useEffect(() => tellTime(), [time]);
  const tellPause = useEffectEvent(() => getPauseState?.(isPaused));
  useEffect(() => tellPause(), [isPaused]);

  const changePause = (next = !isPaused, showsControls = true) => {
    onChangePause?.(next);
    send({ type: 'pause', isPaused: next, showsControls });
  };
  const playVideo = (play: boolean, isMuted = false) => {
    send({ type: 'startOver', isPaused: !play, isMuted });
    video.current?.seek(0);
  };
  const playTo = (seconds: number) => {
    if (!canSeek) return;
    video.current?.seek(seconds);
    send({ type: 'move', time: seconds });
  };
  const changeLoading = (next = false) => {
    send({ type: 'loading', isLoading: next });
    if (!next) onReady?.();
  };
  useImperativeHandle(ref, () => ({
    changePause,
    playVideo,
    playTo,
    handleChangeLoading: changeLoading,
  }));

  const jump = (direction: 'back' | 'forward') => () => {
    if (!canSeek) return;
    const goal = jumpFrom(state, direction);
    video.current?.seek(goal);
    send({ type: 'jump', time: goal });
    onTouch?.();
  };
  const pressPlay = () => {
    changePause();
    onTouch?.();
  };

  const controls = state.areControlsShown ? (
    <Controls
      isPaused={isPaused}
      mode={isShowSubTitle ? mode : undefined}
      speed={isShowSpeed ? speed : undefined}
      hasJumps={isShowIconLeftRight && canSeek}
      onPress={pressPlay}
      onHide={() => {
        send({ type: 'showControls', isShown: false });
        onTouch?.();
      }}
      onBack={jump('back')}
      onForward={jump('forward')}
      onChangeMode={() => {
        chooseNextMode();
        send({ type: 'use' });
      }}
      onChangeSpeed={() => {
        chooseNextSpeed();
        send({ type: 'use' });
      }}
    />
  ) : (
    <HiddenControls
      isPaused={isPaused}
      onPress={pressPlay}
      onShow={() => send({ type: 'showControls', isShown: true })}
      onBack={jump('back')}
    />
  );

  return (
    <View style={[styles.frame, style]}>
      {uri && !state.buildDue && (
        <TrackedVideoPlayer
          key={`${state.build} ${uri}`}
          ref={video}
          source={{ uri }}
          resizeMode="contain"
          rate={speed}
          paused={isPaused}
          muted={state.isMuted}
          {...player}
          style={StyleSheet.absoluteFill}
          onReadyForDisplay={() => changeLoading(false)}
          onLoad={(event) => {
            send({ type: 'load', duration: event.duration });
            onChangeDuration?.(event.duration);
            // In place of a player that has failed, it goes on from there.
            if (time > 0) video.current?.seek(time);
          }}
          onProgress={({ currentTime }) => send({ type: 'move', time: currentTime })}
          onError={() => send({ type: 'fail' })}
          onPlaybackRefused={() => send({ type: 'hold' })}
          onEnd={() => {
            playVideo(false);
            if (!canSeek) send({ type: 'wearOut' });
            onEnded?.();
          }}
        />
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

const styles = StyleSheet.create({
  // The slider's thumb reaches a little over what comes below.
  frame: { zIndex: 1, backgroundColor: CommonColors.black },
  place: { width: '100%', height: ratioH(233) },
});
