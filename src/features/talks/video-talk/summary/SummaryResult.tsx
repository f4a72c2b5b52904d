import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import {
  getPronunciationStyle,
  getReflexStyle,
  NO_RESULT,
  NO_RESULT_COLOR,
  type Verdict,
} from './bands';
import { card } from './card';

interface Props {
  pronouncePercent?: number;
  reflexTime?: string;
  /** Whether no answer was right, so that there is nothing to measure. */
  empty: boolean;
}

/** How well the learner has pronounced, and how quickly they have answered. */
export const SummaryResult = ({ pronouncePercent = 0, reflexTime = '0', empty }: Props) => (
  <View style={card.card}>
    <Row
      label="Điểm phát âm của bạn"
      value={`${pronouncePercent}%`}
      verdict={getPronunciationStyle(pronouncePercent)}
      empty={empty}
    />
    <View style={card.line} />
    <Row
      label="Thời gian phản xạ trung bình"
      value={`${reflexTime}s`}
      verdict={getReflexStyle(Number(reflexTime))}
      empty={empty}
    />
  </View>
);

interface RowProps {
  label: string;
  value: string;
  verdict: Verdict;
  empty: boolean;
}

function Row({ label, value, verdict, empty }: RowProps) {
  const { text, color } = empty ? NO_RESULT : verdict;
  return (
    <View accessible style={styles.row}>
      <View style={styles.labels}>
        <Text size={15} weight="bold">
          {label}
        </Text>
        <Text size={13} weight="medium" style={{ color }}>
          {text}
        </Text>
      </View>
      <Text size={24} weight="bold" style={{ color: empty ? NO_RESULT_COLOR : color }}>
        {empty ? '-' : value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  labels: { flex: 1, gap: ratioW(4) },
});
