import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import {
  GlobalReport,
  type GlobalReportHandle,
  type GlobalReportProps,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { ReportIconButton } from '#/features/feedback/reports-and-surveys/ReportIconButton';
import { useReportPicture } from '#/features/lessons/lesson-base/report-picture';
import { DownloadScreen } from '#/media/players/DownloadScreen';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { filmDisc } from './FilmButton';
import {
  isListening,
  POSITION_INTERVAL,
  type FilmedTalk,
  type ScreenEvent,
} from './logic/filmed-talk';
import { Subtitles } from './Subtitles';
import { TalkBand } from './TalkBand';

interface Props {
  talk: FilmedTalk;
  send: (event: ScreenEvent) => void;
  /** The address from which the film plays. Undefined while the film is being downloaded. */
  film?: string;
  /** How much of the film has been downloaded, from 0 to 1. */
  share?: number;
  /** The record button. It has to hide itself while the learner can't answer. */
  mic: ReactNode;
  keepsWords?: boolean;
  /** The button that leaves the talk, while the learner may leave. */
  wayOut?: ReactNode;
  canReport: boolean;
  /** Additional data for a problem report. */
  reportAddon?: GlobalReportProps['customAddonText'];
  reportSheet: RefObject<GlobalReportHandle | null>;
}

/** The film of a talk, and everything that is shown above it. */
export function FilmedTalkView({
  talk,
  send,
  film,
  share = 0,
  mic,
  keepsWords,
  wayOut,
  canReport,
  reportAddon,
  reportSheet,
}: Props) {
  const { phase, seek, isReady, isPaused } = talk;
  const video = useRef<MediaPlayerHandle>(null);
  const [isLoaded, setLoaded] = useState(false);
  const isHeld = usePauseRules();
  const isFocused = useIsFocused();
  const { view, isCapturing, imageUri, handleReport } = useReportPicture(reportSheet);
  const { paddingTop } = useSafeAreaPadding();

  const lastSeek = useRef(seek);
  useEffect(() => {
    if (!isLoaded || !seek) return;
    lastSeek.current = seek;
    video.current?.seek(seek.to);
  }, [isLoaded, seek]);

  return (
    <View style={styles.screen}>
      {isFocused && <StatusBar hidden />}
      <View ref={view} collapsable={false} style={styles.screen}>
        {!film && <DownloadScreen share={share} />}
        {film && phase !== 'opening' && (
          <TrackedVideoPlayer
            ref={video}
            source={{ uri: film }}
            style={StyleSheet.absoluteFill}
            resizeMode="cover"
            progressUpdateInterval={POSITION_INTERVAL}
            paused={isPaused || isHeld}
            // While the character listens, the film continues without sound.
            muted={isListening(talk)}
            onLoad={() => setLoaded(true)}
            onReadyForDisplay={() => send({ type: 'ready' })}
            onProgress={({ currentTime }) => send({ type: 'position', seconds: currentTime })}
            onSeek={() => send({ type: 'arrived', seek: lastSeek.current })}
            onEnd={() => send({ type: 'filmEnd' })}
            onError={() => send({ type: 'failed' })}
            onPlaybackRefused={() => send({ type: 'refused' })}
          />
        )}
        <Pressable
          label={isPaused ? 'Phát video' : 'Dừng video'}
          activeOpacity={1}
          disabled={!isReady || phase !== 'speaking'}
          style={[styles.film, isPaused && styles.paused]}
          onPress={() => send({ type: 'tap' })}
        >
          {isPaused && <Icon name="play" filled size={ratioW(100)} color={CommonColors.white} />}
        </Pressable>
        {film && (
          <TalkBand talk={talk} keepsWords={keepsWords} onJudged={() => send({ type: 'judged' })}>
            {mic}
          </TalkBand>
        )}
        <View style={[styles.top, { paddingTop }]}>
          <View style={styles.buttons}>
            {wayOut}
            {isPaused && canReport && (
              <ReportIconButton style={[filmDisc, styles.report]} onPress={handleReport} />
            )}
          </View>
          <Subtitles line={talk.subtitle} />
        </View>
      </View>
      {((film && !isReady) || isCapturing) && <Loading style={styles.waiting} />}
      <GlobalReport
        ref={reportSheet}
        screenName="VIDEO_PRODUCE"
        feature="giao_tiep"
        imageUri={imageUri}
        customAddonText={reportAddon}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.black },
  film: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  paused: { backgroundColor: CommonColors.back2 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ratioW(50),
    paddingHorizontal: ratioW(16),
    pointerEvents: 'box-none',
  },
  report: { marginLeft: 'auto' },
  waiting: { backgroundColor: CommonColors.transparent, pointerEvents: 'none' },
});
