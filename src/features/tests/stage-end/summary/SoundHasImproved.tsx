import { StyleSheet, View } from 'react-native';

import { GlobalCircularProgress } from '#/components/score/GlobalCircularProgress';
import { Text } from '#/components/Text';
import type { IpaRewardData } from '#/features/course/learn-feed/store/road';
import { ratioW } from '#/theme/scale';

import { PageCard } from './PageCard';
import { SoundList } from './SoundList';

/** The sounds that the learner now says well. */
export const SoundHasImproved = ({
  data: { score, ipa_reward_data } = {},
}: {
  data?: IpaRewardData;
}) => (
  <PageCard>
    <View style={styles.header}>
      <Text size={18} weight="bold" style={styles.title}>
        Phát âm chuẩn bản xứ rồi !
      </Text>
      <GlobalCircularProgress
        fill={score === undefined ? undefined : Math.abs(score)}
        size={ratioW(80)}
        strokeWidth={ratioW(4)}
        titleStyle={styles.score}
      />
    </View>
    <SoundList caption="Phiên âm phát âm tốt:" sounds={ipa_reward_data} />
  </PageCard>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  title: { flex: 1, lineHeight: ratioW(26) },
  score: { fontSize: ratioW(30) },
});
