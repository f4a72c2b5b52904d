/*
 * Draws a pill that switches a hint on and off but keeps no state of its own. A press just calls
 * `hintPress`, so the parent must change `showHint`, or the pill looks as it did before.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

export interface HintProps {
  showHint: boolean;
  hintPress: () => void;
}

/**
 * `lit` stands after `pill`, so its background replaces the plain one. While the hint is hidden
 * that entry is false, which React Native skips.
 */
export const HintButton = ({ showHint, hintPress }: HintProps) => (
  <Pressable
    selected={showHint}
    activeOpacity={0.7}
    hitSlop={hitSlop}
    style={[styles.pill, showHint && styles.lit]}
    onPress={hintPress}
  >
    <Icon name="idea" size={ratioW(16)} color={CommonColors.orange} />
    <Text size={14} weight="semibold" style={styles.label}>
      Gợi ý
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(4),
    paddingVertical: ratioW(8),
    paddingLeft: ratioW(8),
    paddingRight: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.bg1,
  },
  lit: { backgroundColor: CommonColors.orange5 },
  label: { color: CommonColors.text6 },
});
