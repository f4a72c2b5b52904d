import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { resultColour } from './result-colour';

export interface SummaryItem {
  type?: string;
  title?: string;
  result?: string;
  /** The difference from an earlier result. */
  change_value?: number | string;
  change_type?: 'UP' | (string & {});
  /** The unit of the result, or a few words about it. */
  result_type?: string;
  description?: string;
}

function signOf({ change_value, change_type }: SummaryItem) {
  if (change_value === undefined || Number(change_value) === 0) return '';
  return change_type === 'UP' ? '+' : '-';
}

/** One row in the summary of an onboarding lesson. */
export const ItemSummary = ({ data }: { data: SummaryItem }) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Text size={16} weight="semibold" style={styles.title}>
        {data.title}
      </Text>
      <Text size={28} weight="bold" style={{ color: resultColour(data.type, data.result) }}>
        {data.result}
      </Text>
      {(data.change_value !== undefined || !!data.result_type) && (
        <View>
          <Text size={12} weight="semibold" style={styles.small}>
            {signOf(data)}
            {data.change_value}
          </Text>
          <Text size={12} style={styles.small}>
            {data.result_type}
          </Text>
        </View>
      )}
    </View>
    {!!data.description && (
      <Text size={14} style={styles.description}>
        {data.description}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: ratioW(4),
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  title: { flex: 1, lineHeight: ratioW(22), color: CommonColors.text1 },
  small: { lineHeight: ratioW(16), color: CommonColors.text2 },
  description: { lineHeight: ratioW(20), color: CommonColors.gray12 },
});
