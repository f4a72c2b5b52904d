import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import type { SoundScore } from '#/features/course/learn-feed/store/road';
import { ratioW } from '#/theme/scale';

import { PageCard } from './PageCard';
import { SoundList } from './SoundList';

/** The sounds that the learner doesn't say well yet. */
export const WeakSound = ({ data }: { data?: SoundScore[] }) => (
  <PageCard>
    <Text size={16} weight="bold" style={styles.title}>
      Một số phiên âm bạn phát âm chưa chuẩn
    </Text>
    <SoundList caption="Phiên âm cần cải thiện:" sounds={data} />
  </PageCard>
);

const styles = StyleSheet.create({
  title: { lineHeight: ratioW(24), textAlign: 'center' },
});
