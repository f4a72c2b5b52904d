import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

interface Props {
  onPress: () => void;
  /** Shown in place of the two tabs. */
  title?: string;
  /** Whether the listening tab is in front. If not, the dubbing tab is. */
  isListeningTab?: boolean;
  /** Called with true for a press on the listening tab, and with false for the dubbing tab. */
  onPressTab?: (isListening: boolean) => void;
  /** While this is true, no tab is in front, and none can be pressed. */
  loading?: boolean;
  /** Shown at the right end. Without it, an empty space there balances the back arrow. */
  right?: ReactNode;
}

const TABS = [
  { label: 'Nghe hiểu', isListening: true },
  { label: 'Lồng tiếng', isListening: false },
];

/** The header of a film lesson and of its result. */
export function HeaderVideo({
  onPress,
  title,
  isListeningTab = false,
  onPressTab,
  loading = false,
  right,
}: Props) {
  const paddingTop = useNavPadding();
  return (
    <View style={[styles.bar, { paddingTop, minHeight: paddingTop + HEIGHT }]}>
      <HeaderIcon
        icon={<Icon name="left" size={SIDE} color={CommonColors.text1} />}
        label="Quay lại"
        onPress={onPress}
      />
      {title === undefined ? (
        <View accessibilityRole="tablist" style={styles.middle}>
          {TABS.map(({ label, isListening }) => {
            const isInFront = !loading && isListening === isListeningTab;
            return (
              <Pressable
                key={label}
                role="tab"
                selected={isInFront}
                disabled={loading}
                style={[styles.tab, isInFront && styles.inFront]}
                onPress={() => onPressTab?.(isListening)}
              >
                <Text size={14} weight="semibold" style={isInFront ? styles.chosen : styles.other}>
                  {label}
                </Text>
              </Pressable>
            );
          })}
        </View>
      ) : (
        <Text
          accessibilityRole="header"
          numberOfLines={1}
          size={16}
          weight="bold"
          style={[styles.middle, styles.title]}
        >
          {title}
        </Text>
      )}
      <View style={styles.side}>{right}</View>
    </View>
  );
}

const SIDE = ratioW(24);
/** The height of the header without the top inset. */
const HEIGHT = ratioW(44);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingHorizontal: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  side: { width: SIDE, alignItems: 'center' },
  middle: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: ratioW(8) },
  title: { textAlign: 'center', color: CommonColors.text1 },
  tab: { paddingVertical: ratioW(8), paddingHorizontal: ratioW(14), borderRadius: ratioW(18) },
  inFront: { backgroundColor: CommonColors.green2 },
  chosen: { color: CommonColors.jade_green2 },
  other: { color: CommonColors.gray8 },
});
