import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Presence } from '../presence';

/** A badge on the edge of a person's picture. It shows that they are online, or how long ago they were. */
export function PresenceBadge({ presence }: { presence?: Presence }) {
  if (!presence) return null;
  if (presence === 'online') return <View style={[styles.dot, styles.online]} />;
  return (
    <View style={styles.tag}>
      <Text size={10} weight="semibold" style={styles.time}>
        {presence.amount} {presence.unit}
      </Text>
    </View>
  );
}

/** Marks the club's own team. */
export const TeamBadge = () => (
  <View style={[styles.dot, styles.team]}>
    <Icon name="check" size={ratioW(9)} strokeWidth={4} color={CommonColors.white} />
  </View>
);

const RING = { borderWidth: ratioW(2), borderColor: CommonColors.white } as const;
const DOT = ratioW(16);

const styles = StyleSheet.create({
  dot: {
    ...RING,
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  online: { backgroundColor: CommonColors.green },
  team: { backgroundColor: CommonColors.jade_green },
  tag: {
    ...RING,
    position: 'absolute',
    right: ratioW(-4),
    bottom: ratioW(-2),
    paddingHorizontal: ratioW(4),
    borderRadius: ratioW(10),
    backgroundColor: CommonColors.green8,
  },
  time: { lineHeight: ratioW(14), color: CommonColors.jade_green5 },
});
