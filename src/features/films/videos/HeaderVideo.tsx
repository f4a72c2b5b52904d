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
  /** In place of the two tabs. */
  title?: string;
  /** Which tab is in front. */
  isListeningTab?: boolean;
  /** Told whether the question's tab is wanted. */
  onPressTab?: (isListening: boolean) => void;
  /** Neither tab is in front yet, and none can be pressed. */
  loading?: boolean;
  /** In the place that else balances the way back. */
  right?: ReactNode;
}

const TABS = [
  { label: 'Nghe hiểu', isListening: true },
  { label: 'Lồng tiếng', isListening: false },
];

/** The top of a lesson about a film, and of what comes after it. */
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
/** That of other headers. */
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
