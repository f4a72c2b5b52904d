import { StyleSheet, View } from 'react-native';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import type { SpeakCount } from '#/features/account/accounts/store/statistic';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { Decoration } from './Decoration';
import { Mouth } from './Mouth';
import { decorationOf, extractNumber, toNumberProgress } from './speak-count';

/** How often the learner has opened their mouth to speak on one day. */
export function OpenMouthComponent({ data = {} }: { data?: SpeakCount }) {
  const { description, quantity = '0', unit } = data;
  const count = extractNumber(quantity);
  const decoration = decorationOf(count);
  const color = decoration ? CommonColors.white : CommonColors.yellow8;
  return (
    <View style={styles.card}>
      <Mouth progress={toNumberProgress(count)} />
      <GlobalLookupHighlightText style={styles.description}>
        {description}
      </GlobalLookupHighlightText>
      <View style={styles.row}>
        <Decoration kind={decoration} />
        <GlobalLookupHighlightText style={[styles.quantity, { color }]}>
          {quantity}
        </GlobalLookupHighlightText>
        <Decoration kind={decoration} isMirrored />
      </View>
      <Text size={12} style={styles.unit}>
        {unit}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: CommonSize.srcWidth - ratioW(32),
    height: ratioH(168),
    alignSelf: 'center',
    alignItems: 'center',
    marginVertical: ratioW(16),
    paddingTop: ratioH(12),
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: CommonColors.red,
  },
  description: {
    marginBottom: 8,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: CommonColors.blue1,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  quantity: { ...Fonts.BeVietnamProBold, fontSize: ratioW(36), lineHeight: ratioW(44) },
  unit: { color: CommonColors.blue1 },
});
