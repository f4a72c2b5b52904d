/*
 * Draws a small button with a text and an arrow, which is half transparent while it is disabled.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /**
   * `MicComponent` sets this from the first sound until the recording has ended, but not while the
   * microphone is still opening.
   */
  isDisabled: boolean;
  /**
   * Optional because `MicComponent` passes on its own `nextPress`, which may be missing.
   */
  onPress?: () => void;
}

/** The "Next" button beside a record button. */
export const NextButton = ({ isDisabled, onPress }: Props) => (
  <Pressable
    disabled={isDisabled}
    onPress={onPress}
    style={[styles.button, isDisabled && styles.disabled]}
  >
    <Text size={14} weight="semibold" style={styles.label}>
      Next
    </Text>
    <Icon name="right" size={ratioW(16)} color={CommonColors.text6} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(2),
    paddingVertical: ratioW(8),
    paddingLeft: ratioW(12),
    paddingRight: ratioW(8),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.bg1,
  },
  disabled: { opacity: 0.5 },
  label: { color: CommonColors.text6 },
});
