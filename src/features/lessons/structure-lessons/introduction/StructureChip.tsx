import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { chipColor, connectorColor, withoutMarkers } from './structure-text';

export interface StructureChipProps {
  /** One part of a structure, including its colour marker. */
  text?: string;
  /** Whether this is the last chip of its row, which has no connector. */
  isLast?: boolean;
  mode?: 'light' | 'dark';
}

/** The distance between a chip's connector and the next chip. */
export const CHIP_GAP = ratioW(5);

const CONNECTOR = ratioW(12);

/** One part of a structure, with a connector that points to the next part. A long text wraps. */
export const StructureChip = ({ text = '', isLast = false, mode }: StructureChipProps) => (
  <View style={styles.row}>
    <View style={[styles.chip, { backgroundColor: chipColor(text, mode) }]}>
      <Text size={24} weight="semibold" style={styles.text}>
        {withoutMarkers(text)}
      </Text>
    </View>
    {!isLast && (
      <View testID="chip-connector" style={styles.connector}>
        <Svg width={CONNECTOR} height={CONNECTOR} viewBox="0 0 12 12" aria-hidden>
          <Path d="M0 0H3L11.3 4.9Q12.6 6 11.3 7.1L3 12H0Z" fill={connectorColor(text)} />
        </Svg>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  chip: {
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: ratioH(48),
    paddingHorizontal: ratioW(12),
    paddingVertical: ratioW(2),
    borderRadius: ratioW(12),
  },
  text: { lineHeight: ratioW(32), color: CommonColors.white, textAlign: 'center' },
  connector: { marginLeft: -ratioW(3) },
});
