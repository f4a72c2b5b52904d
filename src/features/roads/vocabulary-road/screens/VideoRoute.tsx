import { StatusBar } from 'expo-status-bar';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen } from '#/components/screen';
import { ScreenContent } from '#/components/ScreenContent';
import { SCREEN_NAME } from '#/constants/route-names';
import { FilmButton } from '#/features/talks/video-talk/FilmButton';
import { useReviewMission } from '#/features/tests/stage-end/use-review-mission';
import { GlobalVideoComponent } from '#/media/players/GlobalVideoComponent/GlobalVideoComponent';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

/** The video that sums up a stage. After it, the learner sees what the next stage will teach them. */
function SummaryVideo({ stage_summary_video: address }: { stage_summary_video: string }) {
  const { mission, isLoading, isFailed, load } = useReviewMission();
  const [hasEnded, setEnded] = useState(false);

  const goOn = () =>
    navigate(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN, {
      knowledge_next_stage: mission?.knowledge_next_stage ?? [],
    });

  return (
    <View style={[styles.screen, isFailed && styles.failed]}>
      <StatusBar style={isFailed ? 'dark' : 'light'} />
      <ScreenContent isLoading={isFailed && isLoading} isFailed={isFailed} onReload={load}>
        <GlobalVideoComponent
          uri={address}
          style={styles.video}
          isShowSpeed={false}
          isShowSubTitle={false}
          isShowSliderTimer={false}
          onEnded={() => setEnded(true)}
        />
        <View style={styles.close}>
          <FilmButton icon="x" label="Đóng" onPress={goOn} />
        </View>
        {hasEnded && (
          <GlobalButton
            isLinear
            text="Tôi đã hiểu"
            containerStyle={styles.understood}
            onPress={goOn}
          />
        )}
      </ScreenContent>
    </View>
  );
}

export default screen(SCREEN_NAME.VIDEO_ROUTE_SCREEN, SummaryVideo, ['stage_summary_video']);

/** A z-index above the player's frame, which has 1. */
const ABOVE_PLAYER = 2;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.black },
  failed: { backgroundColor: CommonColors.white },
  video: { flex: 1 },
  close: { position: 'absolute', zIndex: ABOVE_PLAYER, top: ratioH(80), left: ratioH(20) },
  understood: { position: 'absolute', zIndex: ABOVE_PLAYER, bottom: 64, alignSelf: 'center' },
});
