import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { WordRecord } from '../take/word-record';
import { tipFor, weakestGroup, type LetterTip } from './tips';

interface Props {
  res?: { result?: WordRecord[] };
  data?: LetterTip[];
}

/** The tip for the weakest sound of a take. */
export function SuggestPronounce({ res, data }: Props) {
  const weakest = weakestGroup(res?.result);
  if (!data || !weakest) return null;

  return (
    <View style={styles.box}>
      <View style={styles.heading}>
        <Text size={16} weight="bold" style={styles.title}>
          Mẹo nhỏ
        </Text>
        <Icon name="idea" size={ratioW(24)} color={CommonColors.yellow8} />
      </View>
      <ScrollView nestedScrollEnabled>
        <Text size={14} style={styles.tip}>
          {tipFor(weakest, data)}
        </Text>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: ratioW(343),
    minHeight: ratioW(117),
    maxHeight: ratioW(200),
    gap: ratioW(6),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.yellow6,
  },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: CommonColors.yellow8 },
  tip: { lineHeight: ratioW(22) },
});
