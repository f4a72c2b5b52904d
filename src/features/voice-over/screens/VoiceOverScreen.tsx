/*
 * Lets a learner dub a film line by line: hear a line, record it, play the recording over the
 * muted film, and finally save. `useDub` holds the lines, the current place, the rate and the
 * take, and changes them through `send`; `useSaving` supplies the film's address and takes the
 * finished lines. The film and the voice player are driven by hand from here, and `hush` is the
 * common resting state that playback and recording both start from.
 */
import { useIsFocused, useRoute, type RouteProp } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Loading } from '#/components/loaders/Loading';
import { ScreenContent } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SUBS } from '#/constants/media';
import { REPORT_FEATURE } from '#/constants/tracking';
import { hasPlayed } from '#/features/dubbing/logic/lines';
import { useDub } from '#/features/dubbing/use-dub';
import { GlobalReport, type GlobalReportHandle } from '#/features/feedback/GlobalReport';
import { LeadHome } from '#/features/learn-feed/LeadHome';
import { useReportPicture } from '#/features/lessons/report-picture';
import { handleCheckPermission } from '#/media/microphone/check-permission';
import { usePauseRules } from '#/media/players/pause-rules';
import { useVoices } from '#/media/use-voices';
import { micPermission } from '#/platform/microphone/mic-permission';
import type { RouteParams } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { useNavPadding } from '#/theme/sizes';

import { VideoOverVoice, type VideoOverVoiceHandle } from '../player/VideoOverVoice';
import { useSaving, type VoiceOverParams } from '../use-saving';
import { VoiceOverTab } from '../VoiceOverTab';

/**
 * The subtitle choices offered by the player: Vietnamese or none.
 */
const MODES = [SUBS.VIE, SUBS.OFF];

/** Milliseconds before a line's end at which the film stops. */
const STOPS_BEFORE = 300;

/** The learner dubs a film, line by line. */
export default function VoiceOverScreen() {
  const { params } = useRoute<RouteProp<Partial<Pick<RouteParams, 'NEW_VOICE_OVER_SCREEN'>>>>();
  // The check sits outside `Dubbing` so that its hooks run only when there is a dub to work on.
  return params?.dataProp ? <Dubbing {...params} /> : <LeadHome />;
}

function Dubbing(params: VoiceOverParams) {
  const { dataProp } = params;
  const { uri, isSaving, saveResult } = useSaving(params);
  const { dub, send } = useDub(dataProp, {
    // `isTold` means the learner has already heard of the failure, so a second toast is held back.
    onFail: (isTold) => !isTold && showError({ title: 'Bạn vui lòng thử lại' }),
  });
  // Undefined when there are no lines; the play button is hidden then, and the time handler
  // returns early.
  const line = dub.lines[dub.place];
  const isTaking = !!dub.take;

  const film = useRef<VideoOverVoiceHandle>(null);
  const voice = useVoices(usePauseRules());

  // Unmuting belongs to the reset: hearing one's own voice mutes the film, and the next ordinary
  // playback must have sound again.
  function hush() {
    voice.stop();
    film.current?.handleOnlyChangePause(true);
    film.current?.handleChangeMuted(false);
  }
  /** Plays a line as it is, or for the learner's own voice to be heard over it. */
  function playLine(place?: number, isMuted = false) {
    // Comes before the mute is set, because `hush` unmutes the film.
    hush();
    const start = dub.lines[place ?? dub.place]?.start_time;
    // Compared with undefined, not tested for truth, so a line that starts at 0 still plays.
    if (start === undefined) return;
    film.current?.handleChangeMuted(isMuted);
    // Lines are timed in milliseconds and the player in seconds: a start of 4500 becomes 4.5.
    film.current?.playTo(start / 1000);
    film.current?.handleOnlyChangePause(false);
  }

  const beQuiet = useEffectEvent(hush);
  // Silences film and voice when a take begins, so that neither sounds into the recording. Nothing
  // resumes when the take ends.
  useEffect(() => {
    if (isTaking) beQuiet();
  }, [isTaking]);

  const sheet = useRef<GlobalReportHandle>(null);
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(sheet);
  const paddingTop = useNavPadding();
  // A covered screen stays mounted, so it gives up its status bar style to the one in front.
  const isInFront = useIsFocused();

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
            isHideNextBack
            isHidePlay={!line || isTaking}
            handleReport={handleReport}
            onCustomPlay={() => playLine()}
            onChangePause={(isPaused) => isPaused && voice.stop()}
            getTimeNow={(seconds) => {
              // The player reports seconds, so 4.7 is checked as 4700 ms. Stopping 300 ms early
              // helps keep the next line from being heard.
              if (!line || !hasPlayed(line, seconds * 1000, STOPS_BEFORE)) return;
              film.current?.handleOnlyChangePause(true);
              film.current?.handleChangeMuted(false);
            }}
          />
        </View>
        <ScreenContent isEmpty={!dub.lines.length}>
          <VoiceOverTab
            dub={dub}
            hasFilm={!!uri}
            isSaving={isSaving}
            onPass={(place) => send({ type: 'settle', place })}
            onSettle={playLine}
            onSlow={() => {
              send({ type: 'changeRate' });
              // The place is unchanged, so the line can restart at once; the new rate reaches the
              // film as a prop on the next render.
              playLine();
            }}
            onRecord={async () => {
              // The take starts only after permission is granted; a refusal leaves the dub as it
              // was.
              if (await handleCheckPermission(micPermission)) send({ type: 'record' });
            }}
            onHearVoice={() => {
              // The film must start first: `playLine` calls `hush`, which would cut off a voice
              // already playing.
              playLine(undefined, true);
              voice.play(line?.audio);
            }}
            onFinish={() => saveResult(dub.lines)}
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.gray3 },
  top: { backgroundColor: CommonColors.black },
});
