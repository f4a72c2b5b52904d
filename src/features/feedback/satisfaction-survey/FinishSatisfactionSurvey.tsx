import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { screen, type ScreenProps } from '#/components/screen';
import { Text } from '#/components/Text';
import { MODAL_NAME } from '#/constants/route-names';
import { useGoHome } from '#/features/course/retention/hand-over';
import { useBlockBack } from '#/hooks/back-press';
import { useLeaveOnce } from '#/hooks/leave-once';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

const SCREEN = 'feedback_end';

type Props = ScreenProps<typeof MODAL_NAME.FINISH_SATISFACTION_SURVEY, ['data']>;

/** Thanks the learner for their answers. */
function FinishSatisfactionSurvey({ data }: Props) {
  const { onGoHome } = useGoHome();
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  useBlockBack();
  useEffect(() => trackingScreen(SCREEN), []);

  const finish = useLeaveOnce(() => {
    trackPress(SCREEN, 'finish');
    onGoHome();
  });

  return (
    <View style={[styles.screen, { paddingTop, paddingBottom }]}>
      <View style={styles.thanks}>
        <AnimationPlayer
          loop={false}
          source={AnimationRegistry.finish_feedback}
          style={styles.animation}
        />
        <Text accessibilityRole="header" size={22} weight="bold" style={styles.title}>
          {data.summary_title}
        </Text>
        <Text size={16} style={styles.description}>
          {data.summary_description}
        </Text>
      </View>
      <GlobalButton isLinear text="Hoàn thành" containerStyle={styles.button} onPress={finish} />
    </View>
  );
}

export default screen(MODAL_NAME.FINISH_SATISFACTION_SURVEY, FinishSatisfactionSurvey, ['data']);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  thanks: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(24),
  },
  animation: { width: ratioW(240), height: ratioW(240), marginBottom: ratioW(24) },
  title: { lineHeight: ratioW(32), textAlign: 'center', color: CommonColors.text1 },
  description: {
    marginTop: ratioW(8),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.text8,
  },
  button: { alignSelf: 'center', width: ratioW(327), marginBottom: ratioW(24) },
});
