import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { completionStage } from '#/constants/stage-codes';
import type { StageCompletionTimeData } from '#/features/course/learn-feed/store/road';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { PageCard } from './PageCard';

/** How long the learner has taken for the stage, and which feature they used most. */
export function TimeLearning({ data = {} }: { data?: StageCompletionTimeData }) {
  const names: Partial<Record<string, string>> = completionStage;
  return (
    <PageCard style={styles.card}>
      <Text size={18} weight="bold">
        Thật tuyệt vời!
      </Text>
      <Text size={14} style={styles.text}>
        Cùng nhìn lại thành tích của bạn trong chặng 1 nhé!
      </Text>
      <Row name="Thời gian hoàn thành" value={data.completion_time} unit="NGÀY" />
      <Row name="Thời gian trung bình" value={data.time_per_day} unit="P/NGÀY" />
      <View style={styles.box}>
        <Text size={12} style={styles.caption}>
          Tính năng sử dụng nhiều nhất
        </Text>
        <View style={styles.feature}>
          <Image source={data.most_used_feature_thumbnail} style={styles.picture} />
          <View style={styles.texts}>
            <Text size={14} weight="bold">
              {names[data.most_used_feature_type ?? '']}
            </Text>
            <Text size={14} style={styles.caption}>
              {data.most_used_feature_time ?? 0} phút
            </Text>
          </View>
        </View>
      </View>
    </PageCard>
  );
}

interface RowProps {
  name: string;
  value?: number | string;
  unit: string;
}

const Row = ({ name, value, unit }: RowProps) => (
  <View style={styles.row}>
    <Text size={14} style={styles.name}>
      {name}
    </Text>
    <Text size={20} weight="bold" style={styles.value}>
      {value || ''}
      <Text size={10} weight="semibold">
        {' '}
        {unit}
      </Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center' },
  text: {
    marginTop: ratioW(4),
    marginBottom: ratioW(8),
    lineHeight: ratioW(20),
    textAlign: 'center',
  },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', paddingVertical: ratioW(8) },
  name: { flex: 1 },
  value: { color: CommonColors.jade_green },
  box: {
    width: '100%',
    marginTop: ratioW(8),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.jade_green3,
  },
  caption: { color: CommonColors.gray12 },
  feature: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12), marginTop: ratioW(8) },
  picture: { width: ratioW(64), height: ratioW(64), borderRadius: ratioW(12) },
  texts: { flex: 1, gap: ratioW(4) },
});
