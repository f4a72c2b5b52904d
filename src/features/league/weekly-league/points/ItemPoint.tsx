import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { PopIn } from '#/features/lessons/lesson-results/components/PopIn';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

interface Props {
  title: string;
  value: number;
  color: string;
  /** Whether to put a plus before the number. */
  isGain?: boolean;
}

/** A card with a number of points. The number pops in when it changes. */
export function ItemPoint({ title, value, color, isGain }: Props) {
  return (
    <View accessible role="group" aria-label={`${title}: ${value}`} style={styles.card}>
      <Text size={12} weight="semibold" style={styles.title}>
        {title}
      </Text>
      <PopIn key={value} style={styles.points}>
        <Text size={value >= 1000 ? 30 : 44} weight="bold" style={[styles.value, { color }]}>
          {isGain && '+'}
          {value}
        </Text>
        <Image source={Pictures.point} style={styles.coin} aria-hidden />
      </PopIn>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: ratioW(156),
    height: ratioW(124),
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(4),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(8)}px ${ratioW(24)}px ${CommonColors.shadow5}`,
  },
  title: { lineHeight: ratioW(20), textTransform: 'uppercase', color: CommonColors.text8 },
  points: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  value: { lineHeight: ratioW(56) },
  coin: { width: ratioW(32), height: ratioW(32) },
});
