import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { showError } from '#/components/toasts/toast-facade';
import { LOADING_MODE } from '#/constants/interface';
import { SUBS } from '#/constants/media';
import { doubtFile } from '#/features/films/videos/video-cache';
import { PlayRow, TapHalves } from '#/media/players/GlobalVideoComponent/Controls';
import { canSeek } from '#/media/players/GlobalVideoComponent/seeking';
import { TimeLine } from '#/media/players/GlobalVideoComponent/TimeLine';
import { useVideo } from '#/media/players/GlobalVideoComponent/use-video';
import { isWaiting, playedShare } from '#/media/players/GlobalVideoComponent/video-state';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import { BackArrow, FilmControls, type WayBack } from './FilmControls';
import { monitored, monitoredSeek, watchFilm } from './monitored';
import { PopupSubtitle, type PopupSubtitleHandle } from './PopupSubtitle';
import { Subtitle, type SpokenLine } from './Subtitle';

export interface VideoOverVoiceHandle {
  playTo: (seconds: number) => void;
  /** Pauses or plays the film without calling `onChangePause`, which is only for the learner's presses. */
  handleOnlyChangePause: (isPaused: boolean) => void;
  handleChangeMuted: (isMuted: boolean) => void;
}

interface FilmProps extends WayBack {
  ref?: Ref<VideoOverVoiceHandle>;
  uri: string;
  /** The film's subtitles. Their times are in milliseconds. */
  scripts?: readonly SpokenLine[];
  /** The subtitle modes to choose from, each one of `SUBS`. The film starts with the first one. */
  CC?: readonly string[];
  rate?: number;
  /** How long unused controls stay visible, in milliseconds. Must be a multiple of 500. */
  timeHideControlPlay?: number;
  /** How often the film reports its position, in milliseconds. */
  progressUpdateInterval?: number;
  isHidePlay?: boolean;
  isHideNextBack?: boolean;
  handleReport?: () => void;
  /** Called when the first picture is visible. */
  onReady?: () => void;
  /** Called when the learner presses play, just before the film starts. */
  onCustomPlay?: () => void;
  /** Called when the learner pauses or plays the film. */
  onChangePause?: (isPaused: boolean) => void;
  /** Called with the film's position, in seconds. */
  getTimeNow?: (seconds: number) => void;
  /** Called whenever the film is paused or played, no matter by whom. */
  getPauseState?: (isPaused: boolean) => void;
}

interface Props extends Omit<FilmProps, 'uri'> {
  /** The film's address. While it is absent, the player shows that it is loading. */
  uri?: string;
}

/** The film player of the dubbing screens, with subtitles. The film plays as soon as it has loaded. */
export const VideoOverVoice = ({ uri, ...film }: Props) => (
  <View style={styles.frame}>
    {uri ? <Film uri={uri} {...film} /> : <Waiting handleBack={film.handleBack} />}
  </View>
);

/** Shown while the film loads. It has a back arrow, so that the learner doesn't have to wait. */
const Waiting = ({ handleBack }: WayBack) => (
  <>
    <Loading
      mode={LOADING_MODE.SMALL}
      color={CommonColors.jade_green2}
      style={StyleSheet.absoluteFill}
    />
    <BackArrow handleBack={handleBack} />
  </>
);

const ALL_MODES = Object.values(SUBS);
/** How often the controls check whether they should hide, in milliseconds. */
const TICK = 500;

function Film({
  ref,
  uri,
  scripts = [],
  CC = ALL_MODES,
  rate = 1,
  timeHideControlPlay = 2000,
  progressUpdateInterval,
  isHidePlay = false,
  isHideNextBack = false,
  handleBack,
  handleReport,
  onReady,
  onCustomPlay,
  onChangePause,
  getTimeNow,
  getPauseState,
}: FilmProps) {
  const host = {
    uri,
    onReady,
    onChangePause,
    onError() {
      doubtFile(uri);
      showError({ title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });
    },
    getTimeNow: (time: number) => monitored('get_current_time', () => getTimeNow?.(time)),
    getPauseState: (paused: boolean) => monitored('get_pause_state', () => getPauseState?.(paused)),
  };
  const hiding = { tick: TICK, patience: timeHideControlPlay / TICK };
  const { player, state, send, changePause, playTo, jump, ...video } = useVideo(host, hiding);
  const { isPaused, areControlsShown } = state;
  const [isMuted, setMuted] = useState(false);
  const [modeAt, setModeAt] = useState(0);
  const mode = CC[modeAt] ?? SUBS.OFF;
  const popup = useRef<PopupSubtitleHandle>(null);

  const endLoading = useRef(() => {});
  useEffect(() => {
    endLoading.current = watchFilm('interaction_video');
  }, []);

  useImperativeHandle(ref, () => ({
    playTo: (seconds) => monitoredSeek('change_time_play_video', () => playTo(seconds)),
    handleOnlyChangePause: (toPause) => send({ type: toPause ? 'hold' : 'start' }),
    handleChangeMuted: setMuted,
  }));

  const jumps = {
    onBack: () => monitoredSeek('change_time_play_back_video', () => jump('back')),
    onForward: () => monitoredSeek('change_time_play_next_video', () => jump('forward')),
  };
  const press = () => {
    if (isPaused) onCustomPlay?.();
    monitored('change_pause_state', () => changePause(), 'user_behaviour');
  };
  const toggleControls = () =>
    monitored('handle_single_tab', () =>
      send({ type: 'showControls', isShown: !areControlsShown }),
    );
  const changeMode = (place: number) =>
    monitored('change_subtitle_video', () => {
      setModeAt(place);
      send({ type: 'use' });
    });

  const areControlsDrawn = areControlsShown || isPaused;
  return (
    <>
      {!state.buildDue && (
        <TrackedVideoPlayer
          key={`${state.build} ${uri}`}
          ref={player}
          {...video.playerEvents}
          source={{ uri }}
          resizeMode="cover"
          rate={rate}
          progressUpdateInterval={progressUpdateInterval}
          paused={video.isAway || isPaused}
          muted={isMuted}
          style={StyleSheet.absoluteFill}
          onReadyForDisplay={() => {
            video.handleChangeLoading(false);
            endLoading.current();
          }}
          onLoad={({ duration }) => video.load(duration)}
          onEnd={() => monitored('change_time_end_video', video.end)}
        />
      )}
      <Subtitle lines={scripts} time={state.time} mode={mode} isRaised={areControlsDrawn} />
      {isWaiting(state) ? (
        <Waiting handleBack={handleBack} />
      ) : (
        <View style={[StyleSheet.absoluteFill, areControlsDrawn && styles.dimmed]}>
          <TapHalves
            {...jumps}
            label={areControlsDrawn ? 'Ẩn điều khiển' : 'Hiện điều khiển'}
            onTap={toggleControls}
          />
          {areControlsDrawn && (
            <>
              <PlayRow
                {...jumps}
                isPaused={isPaused}
                hasPlay={!isHidePlay}
                hasJumps={!isHideNextBack && canSeek}
                onPress={press}
              />
              <FilmControls
                handleBack={handleBack}
                mode={mode}
                onPressMode={() => popup.current?.onShow()}
                handleReport={handleReport}
              />
            </>
          )}
        </View>
      )}
      <TimeLine share={playedShare(state)} />
      <PopupSubtitle ref={popup} CC={CC} onChange={changeMode} />
    </>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', height: ratioH(233), backgroundColor: CommonColors.black },
  dimmed: { backgroundColor: CommonColors.shadow2 },
});
