import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  text: string;
  isUnderlined?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Space above and below a link's text that also reacts to presses. */
export const LINK_PADDING = ratioW(12);

/**
 * A button that looks like a link. It isn't a real link, because a link without an address ignores the Enter
 * key in browsers.
 */
export const TextLink = ({ text, isUnderlined = false, disabled = false, onPress }: Props) => (
  <Pressable disabled={disabled} style={styles.area} onPress={onPress}>
    <Text
      size={14}
      weight="semibold"
      style={[styles.text, isUnderlined && styles.underlined, disabled && styles.disabled]}
    >
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  area: { paddingVertical: LINK_PADDING },
  text: { lineHeight: ratioW(20), fontVariant: ['tabular-nums'], color: CommonColors.jade_green },
  underlined: { textDecorationLine: 'underline' },
  disabled: { color: CommonColors.gray5 },
});
