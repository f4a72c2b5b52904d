import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import type {
  CumulativeRetention,
  RetentionGauge,
} from '#/features/account/accounts/store/statistic';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Liquid } from './Liquid';

/** Two gauges: how long the learner has studied, and on how many days. */
export const LiquidComponent = ({ data = {} }: { data?: CumulativeRetention }) => (
  <View style={styles.row}>
    <Gauge data={data.hour_retention} icon="clock" colors={['#6FDCCB', '#B5EFE5']} ink="#1FA896" />
    <Gauge
      data={data.day_retention}
      icon="calendar"
      colors={['#FFC46B', '#FFE3B3']}
      ink="#E08A00"
    />
  </View>
);

interface GaugeProps {
  data?: RetentionGauge;
  icon: IconName;
  colors: readonly [string, string];
  /** The icon's colour, which has to be visible in the water and above it. */
  ink: string;
}

const Gauge = ({ data = {}, icon, colors, ink }: GaugeProps) => (
  <View style={styles.card}>
    <Liquid progress={data.progress} colors={colors} width={WIDTH} height={HEIGHT} />
    <View style={styles.icon}>
      <Icon name={icon} size={ratioW(40)} strokeWidth={1.5} color={ink} />
    </View>
    <GlobalLookupHighlightText style={styles.title}>{data.title}</GlobalLookupHighlightText>
    <GlobalLookupHighlightText style={styles.quantity}>{data.quantity}</GlobalLookupHighlightText>
  </View>
);

const MARGIN = ratioW(6);
const WIDTH = (ratioW(375) - 2 * ratioW(10) - 4 * MARGIN) / 2;
const HEIGHT = 200 - 2 * MARGIN;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', height: 200 },
  card: {
    width: WIDTH,
    height: HEIGHT,
    margin: MARGIN,
    padding: 16,
    gap: 6,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  icon: { position: 'absolute', right: ratioW(16), bottom: ratioW(16) },
  title: { fontSize: 14, lineHeight: 20, color: CommonColors.text9 },
  quantity: { fontSize: 20, lineHeight: 28, color: CommonColors.text9 },
});
