import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Loading } from '#/components/loaders/Loading';
import { Pressable } from '#/components/Pressable';
import { screen } from '#/components/screen';
import { leaveScreen } from '#/components/ScreenContent';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import { useLeaveOnce } from '#/hooks/leave-once';
import { usePauseRules } from '#/media/players/pause-rules';
import { PlayDisc } from '#/media/players/PlayDisc';
import { TrackedVideoPlayer } from '#/media/players/tracked-players';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { VideoScreenParams } from '../route-params';

/** A lesson's video, with a button for learners who have seen enough. */
function Watch({ lesson_id, screenData, toNextModule }: VideoScreenParams) {
  const dispatch = useDispatch();
  const insets = useSafeAreaPadding();
  useEffect(() => {
    dispatch(updateLessonLearn({ data: { lesson_id } }));
  }, [dispatch, lesson_id]);

  const finish = useLeaveOnce(() => {
    toNextModule?.();
    leaveScreen();
  });

  return (
    <View style={[styles.screen, insets]}>
      {useIsFocused() && <StatusBar style="light" />}
      <Film uri={screenData?.link_video} />
      <GlobalButton isLinear text="Hoàn thành" containerStyle={styles.button} onPress={finish} />
    </View>
  );
}

export default screen(SCREEN_NAME.WATCH_VIDEO, Watch, ['screenData']);

function Film({ uri }: { uri?: string }) {
  const [isReady, setReady] = useState(false);
  const [paused, setPaused] = useState(false);
  const [share, setShare] = useState(0);
  const duration = useRef(0);
  const isHeld = usePauseRules();

  return (
    <View style={styles.film}>
      {!!uri && (
        <TrackedVideoPlayer
          keepsPlace
          source={{ uri }}
          style={StyleSheet.absoluteFill}
          resizeMode="contain"
          paused={paused || isHeld}
          onReadyForDisplay={() => setReady(true)}
          onLoad={(event) => {
            duration.current = event.duration;
          }}
          onProgress={({ currentTime }) => {
            if (duration.current) setShare(Math.min(currentTime / duration.current, 1));
          }}
          onEnd={() => {
            setShare(1);
            setPaused(true);
          }}
          onPlaybackRefused={() => setPaused(true)}
          onError={() => {
            // Pausing shows the play button, with which the learner can try again.
            if (isReady) showError({});
            setReady(true);
            setPaused(true);
          }}
        />
      )}
      <Pressable
        label={paused ? 'Phát video' : 'Dừng video'}
        activeOpacity={1}
        disabled={!isReady}
        style={styles.touchArea}
        onPress={() => setPaused(!paused)}
      >
        {paused && <PlayDisc />}
      </Pressable>
      <View style={styles.line}>
        <View style={[styles.watched, { width: `${share * 100}%` }]} />
      </View>
      {!!uri && !isReady && <Loading style={styles.waiting} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.black },
  film: { flex: 1 },
  touchArea: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 4,
    backgroundColor: CommonColors.white_02,
  },
  watched: { height: '100%', backgroundColor: CommonColors.jade_green1 },
  waiting: { backgroundColor: CommonColors.transparent, pointerEvents: 'none' },
  button: { alignSelf: 'center', marginVertical: ratioW(16) },
});
