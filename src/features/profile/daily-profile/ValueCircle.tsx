import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { DailyPoint } from '#/features/account/accounts/store/statistic';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  data: DailyPoint;
  /** The circle's diameter, in points. */
  size: number;
  /** A small text after the value. */
  unit?: string;
  caption?: string;
  /** The value is a count. Its circle is green even if the value has fallen. */
  isCount?: boolean;
  isEmpty?: boolean;
}

const GOOD = '#17B26A';
const WORSE = '#f04438';

/** A value, and how it has changed since an earlier day. */
export function ValueCircle({ data, size, unit, caption, isCount, isEmpty }: Props) {
  const { score, word_count, change_direction, score_change, achievement_badge } = data;
  const isUp = change_direction?.toLowerCase() === 'up';
  const circle = { minWidth: size, height: size, borderRadius: size / 2 };
  const captionText = (
    <Text size={12} weight="semibold" style={styles.caption}>
      {caption}
    </Text>
  );

  if (isEmpty) {
    return (
      <View style={styles.place}>
        <View style={[styles.circle, styles.empty, circle]}>
          <Text size={18} weight="bold" style={styles.nothing}>
            {unit ?? '-'}
          </Text>
        </View>
        {captionText}
      </View>
    );
  }
  return (
    <View style={styles.place}>
      <View>
        <View
          style={[
            styles.circle,
            styles.filled,
            circle,
            { backgroundColor: isCount || isUp ? GOOD : WORSE },
          ]}
        >
          <Text weight="bold" style={styles.value}>
            {score ?? word_count}
          </Text>
          {!!unit && (
            <Text size={12} style={styles.unit}>
              {unit}
            </Text>
          )}
        </View>
        {change_direction !== undefined && (
          <View style={[styles.change, { left: size - ratioW(4) }]}>
            {change_direction === 'up' && <Icon name="up" size={14} color={GOOD} />}
            {change_direction === 'down' && <Icon name="down" size={14} color={WORSE} />}
            <Text size={12} weight="semibold" style={{ color: isUp ? GOOD : WORSE }}>
              {score_change}
            </Text>
          </View>
        )}
        {!!achievement_badge && (
          <Image source={achievement_badge} contentFit="contain" style={styles.badge} />
        )}
      </View>
      {captionText}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: ratioW(4) },
  circle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(8),
  },
  filled: { borderWidth: 4, borderColor: '#fafafa', opacity: 0.8 },
  empty: { backgroundColor: '#F2F4F7' },
  nothing: { color: CommonColors.text10 },
  value: { fontSize: ratioW(18), color: CommonColors.white },
  unit: { color: CommonColors.white },
  change: { position: 'absolute', top: 0, flexDirection: 'row', alignItems: 'center' },
  badge: { position: 'absolute', top: -10, right: -20, width: 32, height: 32 },
  caption: { textAlign: 'center', color: '#101828' },
});
