/*
 * Draws a category button whose border is a gradient. The gradient box lies behind the title and
 * shows only in the 1-unit padding around it, because the title has an opaque background in both
 * states. When the button isn't active, both gradient colours equal the title's background, so no
 * border is visible and the size doesn't change.
 */
import { StyleSheet } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title: string;
  isActive: boolean;
  onPress: () => void;
}

/** A button that chooses a category. */
export const GradientBorderBox = ({ title, isActive, onPress }: Props) => (
  <Pressable selected={isActive} activeOpacity={0.7} onPress={onPress}>
    <Gradient
      colors={isActive ? [CommonColors.jade_green1, CommonColors.jade_green] : [PLAIN, PLAIN]}
      style={[styles.border, isActive && styles.raised]}
    >
      <Text size={12} style={[styles.title, isActive && styles.active]}>
        {title}
      </Text>
    </Gradient>
  </Pressable>
);

const PLAIN = '#ECEFF1';
/**
 * The radius of the outer box. The title's is 1 less, the width of the padding, so that the border
 * is equally thick around the corners.
 */
const RADIUS = ratioW(16);

const styles = StyleSheet.create({
  border: { padding: 1, borderRadius: RADIUS },
  raised: { boxShadow: '0 2px 4px rgba(28, 182, 172, 0.3)' },
  title: {
    overflow: 'hidden',
    paddingVertical: ratioW(7),
    paddingHorizontal: ratioW(12),
    borderRadius: RADIUS - 1,
    letterSpacing: 0.4,
    lineHeight: ratioW(18),
    color: '#546E7A',
    backgroundColor: PLAIN,
  },
  active: { color: CommonColors.jade_green, backgroundColor: 'rgba(234, 251, 250, 1)' },
});
