/*
 * Draws a speaker icon that hands each press to its parent and keeps no state. The parent starts
 * the sound and passes `isPlaying` back, which changes the colour of the icon and nothing else.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  isPlaying: boolean;
  /**
   * Fades the button to 40% opacity as well as blocking presses.
   */
  disabled: boolean;
  onPress: () => void;
}

/** The button that plays the word beside it. @public */
export const ButtonVolumn = ({ isPlaying, disabled, onPress }: Props) => (
  <Pressable
    label="Nghe mẫu"
    hitSlop={hitSlop}
    disabled={disabled}
    style={disabled && styles.disabled}
    onPress={onPress}
  >
    <Icon
      name="volume"
      size={ratioW(24)}
      color={isPlaying ? CommonColors.jade_green : CommonColors.blue1}
    />
  </Pressable>
);

const styles = StyleSheet.create({ disabled: { opacity: 0.4 } });
