import { StyleSheet, View } from 'react-native';

import { screen } from '#/components/screen';
import { Text } from '#/components/Text';
import { SCREEN_NAME } from '#/constants/route-names';
import type { KnowledgeItem } from '#/features/account/way-in/levels';
import { Image } from '#/platform/drawing/image';
import { popTo, replace } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { ResultFrame } from './ResultFrame';

/**
 * Shows what the learner needs to learn: either for the next stage, or, after the placement test, for their
 * whole learning path.
 */
function KnowledgeAssessmentScreen({
  knowledge_next_stage: forStage = [],
}: {
  knowledge_next_stage?: KnowledgeItem[];
}) {
  const path = useShallowEqualSelector((state) => state.onboarding.dataLearningPath);
  const items = forStage.length ? forStage : (path?.knowledge ?? []);

  // Both calls close this screen. If the learner could come back to it, it would only lead on again.
  const leadOn = () => {
    if (forStage.length || !items.length) popTo(SCREEN_NAME.MAPS_SCREEN);
    else replace(SCREEN_NAME.SUITABLE_TOPIC_SCREEN);
  };

  return (
    <ResultFrame
      title={'Đang đánh giá lượng\nkiến thức bạn cần'}
      cards={items.map((item, index) => (
        <KnowledgeAssessmentItem key={index} {...item} />
      ))}
      cardStyle={styles.card}
      leadOn={leadOn}
    />
  );
}

export default screen(SCREEN_NAME.KNOWLEDGE_ASSESSMENT_SCREEN, KnowledgeAssessmentScreen);

const KnowledgeAssessmentItem = ({ required, detail, thubmnail }: KnowledgeItem) => (
  <>
    <View style={styles.box}>
      <Image source={thubmnail} style={styles.icon} contentFit="contain" />
    </View>
    <View style={styles.texts}>
      <Text size={14} style={styles.required}>
        {required}
      </Text>
      <Text size={16} weight="semibold" numberOfLines={2} style={styles.detail}>
        {detail}
      </Text>
    </View>
  </>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    padding: ratioW(12),
  },
  box: {
    width: ratioW(48),
    height: ratioW(48),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green3,
  },
  icon: { width: ratioW(24), height: ratioW(24) },
  texts: { flex: 1 },
  required: { color: CommonColors.gray12 },
  detail: { lineHeight: ratioW(22) },
});
