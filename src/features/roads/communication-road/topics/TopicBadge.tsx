import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const BADGES = {
  NEW: {
    text: 'Mới',
    width: ratioW(32),
    color: CommonColors.text1,
    backgroundColor: CommonColors.yellow,
  },
  UPCOMING: {
    text: 'Sắp ra mắt',
    width: ratioW(62),
    color: CommonColors.white,
    backgroundColor: CommonColors.peri8,
  },
} as const;

/**
 * A badge at the top of a topic's card that says whether the topic is new or still to come. Most topics have
 * none.
 */
export function TopicBadge({ status = '' }: { status?: string }) {
  if (status !== 'NEW' && status !== 'UPCOMING') return null;
  const { text, width, color, backgroundColor } = BADGES[status];
  return (
    <View style={[styles.badge, { width, backgroundColor }]}>
      <Text size={10} weight="semibold" style={{ color }}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    left: ratioW(16),
    height: ratioW(18),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: ratioW(6),
    borderBottomRightRadius: ratioW(6),
  },
});
