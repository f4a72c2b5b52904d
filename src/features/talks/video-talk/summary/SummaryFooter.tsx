import { StyleSheet, View } from 'react-native';

import { GlobalButton, type GlobalButtonProps } from '#/components/buttons/GlobalButton';
import { GlobalButtonV2 } from '#/components/buttons/GlobalButtonV2';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';
import type { Id } from '#/utils/id';

import type { VideoSummaryParams } from '../route-params';
import type { ProduceVideoSummary } from './requests';
import { useContinue } from './use-continue';

interface Props {
  talk: VideoSummaryParams;
  next_lesson: ProduceVideoSummary['next_lesson'];
  openLesson: (lesson_id?: Id) => void;
}

/** The buttons below the summary. In a mission, there is only one, which leads home. */
export function SummaryFooter({ talk, next_lesson, openLesson }: Props) {
  const { paddingBottom } = useSafeAreaPadding();
  const { onPressContinue, isWaiting } = useContinue(talk, next_lesson);
  const goHome = useLearnHome();
  const isOfPlan = talk.fromLearningPlan || talk.fromLearningChoice;
  const hasNext = !!next_lesson?.lesson_id && Number(next_lesson.lesson_id) !== -1;

  return (
    <View style={[styles.footer, { paddingBottom: paddingBottom + ratioW(16) }]}>
      {talk.level_mission_user_id ? (
        <SummaryButton text="Hoàn thành" onPress={goHome} />
      ) : (
        <>
          {(hasNext || isOfPlan) && (
            <SummaryButton text="Học tiếp" isLoading={isWaiting} onPress={onPressContinue} />
          )}
          <GlobalButtonV2
            text="Thử lại"
            containerStyle={[styles.button, styles.again]}
            textStyle={styles.againText}
            onPress={() => openLesson(talk.lesson_id)}
          />
        </>
      )}
    </View>
  );
}

const SummaryButton = (props: GlobalButtonProps) => (
  <GlobalButton
    isLinear
    useShadow
    colorLoading={CommonColors.white}
    containerStyle={styles.button}
    {...props}
  />
);

const TEAL = '#4ECDC4';

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    gap: ratioW(11),
    paddingTop: ratioW(12),
    paddingHorizontal: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 -4px 16px ${CommonColors.shadow4}`,
  },
  button: { flex: 1, height: ratioW(48), borderRadius: ratioW(12) },
  again: { borderWidth: 1.5, borderColor: TEAL, backgroundColor: CommonColors.white },
  againText: { fontSize: ratioW(16), lineHeight: ratioW(26), color: TEAL },
});
