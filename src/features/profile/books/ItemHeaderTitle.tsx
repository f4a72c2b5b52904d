import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  item: string;
  index: number;
  isSelected: boolean;
  /** Shows a red dot, because there is something new on the tab's page. */
  isNew: boolean;
  onClick: () => void;
}

const LOOKS = [
  { colors: ['rgba(255, 184, 0, 1)', 'rgba(249, 221, 121, 1)'], shadow: 'rgba(255, 184, 0, 0.16)' },
  { colors: ['rgba(255, 109, 28, 1)', 'rgba(255, 168, 0, 1)'], shadow: 'rgba(255, 107, 0, 0.16)' },
  { colors: ['rgba(255, 114, 12, 1)', 'rgba(255, 122, 0, 1)'], shadow: 'rgba(255, 107, 0, 0.16)' },
  { colors: ['rgba(255, 82, 28, 1)', 'rgba(255, 122, 0, 1)'], shadow: 'rgba(255, 107, 0, 0.16)' },
] as const;

const GROWTH = { duration: 400 };
const WIDTH = ratioW(64);

export function ItemHeaderTitle({ item, index, isSelected, isNew, onClick }: Props) {
  const grown = useSharedValue(isSelected ? 1 : 0);
  useEffect(() => {
    grown.set(withTiming(isSelected ? 1 : 0, GROWTH));
  }, [grown, isSelected]);
  const size = useAnimatedStyle(() => ({
    width: WIDTH + 10 * grown.value,
    transform: [{ scaleY: 1 + 0.1 * grown.value }],
  }));

  const { colors, shadow } = LOOKS[index % LOOKS.length]!;
  return (
    <Animated.View style={size}>
      <Pressable role="tab" label={item} selected={isSelected} onPress={onClick}>
        <Gradient
          angle={48}
          colors={isSelected ? colors : [CommonColors.gray3, CommonColors.gray3]}
          style={[styles.tab, isSelected && { boxShadow: `0 8px 8px ${shadow}` }]}
        >
          <Text
            size={12}
            weight="semibold"
            numberOfLines={1}
            style={isSelected ? styles.selected : styles.label}
          >
            {item}
          </Text>
        </Gradient>
      </Pressable>
      {isNew && <View testID="new-words" style={styles.dot} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tab: {
    height: ratioW(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(12),
  },
  label: { color: CommonColors.blue1 },
  selected: { color: CommonColors.white },
  dot: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: CommonColors.red5,
  },
});
