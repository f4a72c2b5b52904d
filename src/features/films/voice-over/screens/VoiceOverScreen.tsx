/*
 * Ties the film player, the learner's recorded voice and the line controls to one dub state.
 * `useDub` holds the lines, the current place and the running take, and the controls under the
 * film change them through `send`. The film itself is driven through a ref: `playLine` starts it
 * at a line, and its position reports stop it near the line's end. `hush` comes before each
 * playback or take, so that the film and the voice don't sound into it. When the dub is saved, the
 * finish screen replaces this one.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SUBS } from '#/constants/media';
import { SCREEN_NAME } from '#/constants/route-names';
import { REPORT_FEATURE } from '#/constants/tracking';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { hasPlayed } from '#/features/films/dubbing/logic/lines';
import { OwnVoice } from '#/features/films/dubbing/OwnVoice';
import { useDub } from '#/features/films/dubbing/use-dub';
import { useSave } from '#/features/films/dubbing/use-save';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { handleCheckPermission } from '#/media/microphone/check-permission';
import { usePauseRules } from '#/media/players/pause-rules';
import { micPermission } from '#/platform/microphone/mic-permission';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { replace, type ParamsOf } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { useNavPadding } from '#/theme/sizes';

import { VideoOverVoice, type VideoOverVoiceHandle } from '../player/VideoOverVoice';
import { useFilm } from '../use-film';
import { VoiceOverTab } from '../VoiceOverTab';

/**
 * The player starts with the first mode, so the film opens with `SUBS.VIE`.
 */
const MODES = [SUBS.VIE, SUBS.OFF];

/** The film stops this many milliseconds before the end of a line. */
const STOPS_BEFORE = 300;
/**
 * How often the film reports its position, in milliseconds. This is often enough to stop it before the next
 * line is heard.
 */
const LOOKS_EVERY = 100;

/** The screen on which the learner dubs a film line by line. */
function VoiceOverScreen({
  dataProp,
  isFromLearnfeed,
}: ParamsOf<typeof SCREEN_NAME.NEW_VOICE_OVER_SCREEN>) {
  // `uri` stays undefined until the film can be played, and the player shows its loader until
  // then. `backgroundUri` comes later, and not at all if the download fails.
  const { uri, backgroundUri } = useFilm(dataProp.video);
  const { dub, send } = useDub(dataProp, {
    onFail: (isTold) => !isTold && showError({ title: 'Bạn vui lòng thử lại' }),
  });
  const [saveResult, isSaving] = useSave(dataProp, dub, {
    hasEnds: true,
    onSaved: (scripts, dataResult) =>
      replace(SCREEN_NAME.VOICE_OVER_FINISH_SCREEN, {
        dataResult,
        scripts,
        backgroundUri,
        currentData: dataProp,
        isFromLearnfeed,
      }),
  });
  // Undefined when the place is past the last line, and also while there are no lines.
  const line = dub.lines[dub.place];
  const isTaking = !!dub.take;
  // True only when there are lines but none at the current place, as with 5 lines and place 5. An
  // empty list doesn't count. The play button is then hidden, because `playLine` would find
  // nothing to play.
  const isClosing = !line && dub.lines.length > 0;

  const film = useRef<VideoOverVoiceHandle>(null);
  const voice = useRef<MediaPlayerHandle>(null);
  const [isVoiceHeard, setVoiceHeard] = useState(false);
  const endVoice = () => setVoiceHeard(false);
  usePauseRules(endVoice);

  // Ends the learner's voice, holds the film and turns its sound on again. The last step matters
  // after the learner has listened to a take, which mutes the film.
  function hush() {
    endVoice();
    film.current?.handleOnlyChangePause(true);
    film.current?.handleChangeMuted(false);
  }
  /**
   * Plays a line of the film. With `isMuted`, the film is silent, so that the learner's own voice can be
   * heard.
   */
  function playLine(place?: number, isMuted = false) {
    // Comes before the check below, so that everything falls silent even if there is no line to
    // play.
    hush();
    const start = dub.lines[place ?? dub.place]?.start_time;
    // Compares with undefined, because a line that starts at 0 must play too.
    if (start === undefined) return;
    // The sound is set and the position changed before the film starts, so that nothing is heard
    // from the old place. Lines are timed in milliseconds and the player in seconds: a start of
    // 12500 becomes 12.5.
    film.current?.handleChangeMuted(isMuted);
    film.current?.playTo(start / 1000);
    film.current?.handleOnlyChangePause(false);
  }

  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);
  const paddingTop = useNavPadding();
  // The status bar style is given only while this screen is in front, so that it doesn't apply to
  // a screen on top of it.
  const isInFront = useIsFocused();

  // The loader and the report sheet are outside the view that holds `ref={view}`, so they aren't
  // part of its content. `collapsable={false}` keeps Android from removing that view, which the
  // ref needs.
  return (
    <View style={styles.screen}>
      {isInFront && <StatusBar style="light" />}
      <View ref={view} collapsable={false} style={styles.screen}>
        <View style={[styles.top, { paddingTop }]}>
          <VideoOverVoice
            ref={film}
            uri={uri}
            scripts={dub.lines}
            CC={MODES}
            rate={dub.rate}
            timeHideControlPlay={1000}
            progressUpdateInterval={LOOKS_EVERY}
            isHideNextBack
            isHidePlay={isTaking || isClosing}
            handleReport={handleReport}
            onCustomPlay={() => playLine()}
            onChangePause={(isPaused) => isPaused && endVoice()}
            getTimeNow={(seconds) => {
              // For a line that ends at 8000 ms the limit is 7700 ms. With a report every 100 ms,
              // the film stops soon after that. With no current line, it plays on.
              if (!line || !hasPlayed(line, seconds * 1000, STOPS_BEFORE)) return;
              // Holds the film alone. The learner's voice may last longer, and ends through
              // `onEnd` of `OwnVoice`.
              film.current?.handleOnlyChangePause(true);
              film.current?.handleChangeMuted(false);
            }}
          />
          <OwnVoice ref={voice} line={line} isPlaying={isVoiceHeard} onEnd={endVoice} />
        </View>
        <ScreenContent isEmpty={!dub.lines.length}>
          <VoiceOverTab
            dub={dub}
            hasFilm={!!uri}
            isSaving={isSaving}
            onPass={(place) => {
              // Without this, `OwnVoice` would get the new line while it is still told to play.
              endVoice();
              send({ type: 'settle', place });
            }}
            onSettle={playLine}
            onSlow={() => {
              // `playLine` needs only the place from this render, so it can run before the new
              // rate has reached the player.
              send({ type: 'changeRate' });
              playLine();
            }}
            onRecord={async () => {
              // Asked before anything changes: if the learner refuses, the film and the dub stay
              // as they are. `hush` then keeps the film out of the recording.
              if (!(await handleCheckPermission(micPermission))) return;
              hush();
              send({ type: 'record' });
            }}
            onHearVoice={() => {
              // Must come before `setVoiceHeard(true)`, because its `hush` sets that state to
              // false. In the other order, the voice would stay silent.
              playLine(undefined, true);
              // Rewinds the voice, so that a second listen starts at the beginning and together
              // with the film's line.
              voice.current?.seek(0);
              setVoiceHeard(true);
            }}
            onFinish={saveResult}
          />
        </ScreenContent>
      </View>
      {isCapturing && <Loading />}
      <GlobalReport
        ref={sheet}
        step={1}
        feature={REPORT_FEATURE.gym_long_tieng_video}
        screenName="LONG_TIENG_VIDEO"
        customAddonText={{ data: dataProp }}
        imageUri={imageUri}
      />
    </View>
  );
}

export default screen(SCREEN_NAME.NEW_VOICE_OVER_SCREEN, VoiceOverScreen, ['dataProp']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.gray3 },
  top: { backgroundColor: CommonColors.black },
});
