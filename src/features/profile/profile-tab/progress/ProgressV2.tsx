import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import type { LevelProgress } from '#/features/account/accounts/store/statistic';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { card } from '../card';
import { ProgressLine } from './ProgressLine';

/** The learner's level, and how far they are from the next one. */
export function ProgressV2({ data }: { data: LevelProgress }) {
  const { badge, level_title, progress = 0, elements = [] } = data;
  return (
    <View style={styles.card}>
      {!!badge && <Image source={badge} contentFit="contain" style={styles.badge} />}
      <Text size={20} weight="bold" style={styles.title}>
        {level_title}
      </Text>
      <ProgressLine
        percent={progress}
        contentRight={`${progress}%`}
        containerStyle={styles.whole}
        lineContainer={styles.wholeLine}
      />
      {elements.length > 0 && (
        <View style={styles.elements}>
          {elements.map((element, index) => (
            <Element key={index} {...element} />
          ))}
        </View>
      )}
    </View>
  );
}

function Element({
  icon,
  title,
  description,
  current_quantity = 0,
  total_quantity = 0,
  unit = '',
}: NonNullable<LevelProgress['elements']>[number]) {
  return (
    <View style={styles.element}>
      <Image source={icon} contentFit="contain" style={styles.icon} />
      <View style={styles.about}>
        <Text size={16} weight="semibold">
          {title}
        </Text>
        {!!description && (
          <Text size={12} style={styles.description}>
            {description}
          </Text>
        )}
        <ProgressLine
          percent={(current_quantity / (total_quantity || 1)) * 100}
          contentRight={`${current_quantity}/${total_quantity} ${unit}`}
          lineContainer={styles.elementLine}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    width: ratioW(343),
    alignSelf: 'center',
    alignItems: 'center',
    marginTop: ratioW(38),
    padding: ratioW(16),
    paddingBottom: ratioW(24),
    borderRadius: ratioW(25),
  },
  // The top of the badge sticks out above the card.
  badge: { width: ratioW(89), height: ratioW(113), marginTop: ratioW(-60) },
  title: { marginTop: ratioW(4), textAlign: 'center' },
  whole: { marginTop: ratioW(18) },
  wholeLine: { width: ratioW(166) },
  elements: { marginTop: ratioW(41), alignSelf: 'stretch', gap: 16 },
  element: { flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  icon: { width: ratioW(64), height: ratioW(64) },
  about: { flex: 1, gap: ratioW(4) },
  description: { maxWidth: ratioW(230), color: CommonColors.gray5 },
  elementLine: { width: ratioW(111) },
});
