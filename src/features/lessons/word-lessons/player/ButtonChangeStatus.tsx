import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

interface Props {
  isTyping: boolean;
  onPress: () => void;
}

/** Switches the answer mode between voice and touch. */
export function ButtonChangeStatus({ isTyping, onPress }: Props) {
  const color = isTyping ? CommonColors.orange4 : CommonColors.gray4;

  return (
    <Pressable
      role="switch"
      checked={isTyping}
      activeOpacity={0.7}
      style={[styles.pill, isTyping && styles.on]}
      onPress={onPress}
    >
      <Text size={14} weight="semibold" style={{ color }} numberOfLines={1}>
        Chế độ bấm
      </Text>
      <Icon name="keyboard" size={ratioW(18)} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(5),
    width: ratioW(128),
    // The button must fit into the header, which shrinks on a short screen.
    height: Math.min(ratioW(32), ratioH(35)),
    borderRadius: ratioW(29),
    borderWidth: 1,
    borderColor: CommonColors.border,
    backgroundColor: CommonColors.white,
  },
  on: { borderColor: CommonColors.transparent, backgroundColor: 'rgba(255, 242, 230, 0.5)' },
});
