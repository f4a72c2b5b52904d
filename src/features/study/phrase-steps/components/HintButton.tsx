import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable, type PressableProps } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

export interface HintProps {
  showHint: boolean;
  hintPress: () => void;
}

interface PillProps extends Pick<
  PressableProps,
  'selected' | 'onPress' | 'onPressIn' | 'onPressOut'
> {
  text: string;
  isLit: boolean;
}

export const HintPill = ({ text, isLit, ...press }: PillProps) => (
  <Pressable
    activeOpacity={0.7}
    hitSlop={hitSlop}
    style={[styles.pill, isLit && styles.lit]}
    {...press}
  >
    <Icon name="idea" size={ratioW(16)} color={CommonColors.orange} />
    <Text size={14} weight="semibold" style={styles.label}>
      {text}
    </Text>
  </Pressable>
);

export const HintButton = ({ showHint, hintPress }: HintProps) => (
  <HintPill text="Gợi ý" isLit={showHint} selected={showHint} onPress={hintPress} />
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
