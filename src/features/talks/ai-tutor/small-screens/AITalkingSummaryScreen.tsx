import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import { lessonScreen } from '#/features/lessons/lesson-base/lesson-screen';
import { requestSaveResult } from '#/features/study/study-lessons/requests';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { GlobalVariable } from '#/services/global-variable';
import { closeAboveTabs, goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { SituationLesson } from '../situations';

export interface TalkSummaryParams {
  data?: { heading?: string };
  lessonData?: SituationLesson;
  /** Whether the talk was a step of a lesson. The screen then saves that step as done. */
  isFromLearnfeed?: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.AI_TALKING_SUMMARY_SCREEN]: TalkSummaryParams;
  }
}

/** Congratulates the learner on finishing a talk. */
export function AITalkingSummary({ data, lessonData = {}, isFromLearnfeed }: TalkSummaryParams) {
  const dispatch = useDispatch();
  const { paddingBottom } = useSafeAreaPadding();

  const save = useEffectEvent(() => {
    if (!isFromLearnfeed) return;
    const { lesson_id, lesson_turn_play, lesson_detail_id } = lessonData;
    const device_id = GlobalVariable.deviceId;
    dispatch(
      requestSaveResult({ data: { lesson_id, lesson_turn_play, lesson_detail_id, device_id } }),
    );
  });
  useEffect(() => save(), []);

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <Gradient
        angle={286}
        colors={[CommonColors.jade_green, CommonColors.jade_green1]}
        locations={[0.25, 0.95]}
        style={[styles.disc, styles.sky]}
      >
        <View style={[styles.disc, styles.outer]} />
        <View style={[styles.disc, styles.inner]} />
      </Gradient>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.column}>
        <View style={styles.card}>
          <Text accessibilityRole="header" size={20} weight="semibold" style={styles.title}>
            {'Chúc mừng bạn '}
          </Text>
          <View style={styles.speaker}>
            <AnimationPlayer
              autoPlay={false}
              source={AnimationRegistry.speaker}
              style={styles.animation}
            />
          </View>
          <Text size={16} style={styles.heading}>
            {data?.heading ?? ''}
          </Text>
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <PaleButton
          text="Thử lại"
          borderRadius={ratioW(16)}
          containerStyle={[styles.button, styles.again]}
          onPress={goBack}
        />
        <GlobalButton
          isLinear
          text="Kết thúc"
          borderRadius={ratioW(16)}
          containerStyle={styles.button}
          onPress={closeAboveTabs}
        />
      </View>
    </View>
  );
}

export default lessonScreen(SCREEN_NAME.AI_TALKING_SUMMARY_SCREEN, AITalkingSummary);

/** The size of a circle and its distance from the top, both in design units. */
const disc = (size: number, top: number) => ({
  top: ratioW(top),
  width: ratioW(size),
  height: ratioW(size),
});

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: CommonColors.white1 },
  disc: { position: 'absolute', alignSelf: 'center', borderRadius: ratioW(493) },
  sky: { ...disc(493, -167), alignItems: 'center', overflow: 'hidden' },
  outer: { ...disc(400, 46), backgroundColor: CommonColors.jade_green8, opacity: 0.3 },
  inner: { ...disc(300, 96), backgroundColor: CommonColors.jade_green8, opacity: 0.4 },
  column: { alignItems: 'center', paddingTop: ratioH(200) },
  card: {
    alignItems: 'center',
    width: ratioW(343),
    paddingVertical: ratioW(24),
    paddingHorizontal: ratioW(16),
    marginBottom: 40,
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 8px 24px ${CommonColors.shadow}`,
  },
  title: { textAlign: 'center' },
  speaker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ratioW(123),
    height: ratioW(123),
    marginVertical: ratioW(16),
    borderRadius: ratioW(62),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  animation: { width: ratioW(100), height: ratioW(100) },
  heading: { color: CommonColors.gray4, textAlign: 'center' },
  footer: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: ratioW(10),
    paddingVertical: ratioW(16),
  },
  button: { width: ratioW(158.5) },
  again: { backgroundColor: 'rgba(232, 248, 247, 0.5)' },
});
