import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Whether the box for typing is open. */
  isActive: boolean;
  /** Called with the new value for `isActive`. */
  onPress: (isActive: boolean) => void;
  disabled?: boolean;
}

/**
 * The button that opens or closes the box for typing a Vietnamese sentence. It is next to the record button.
 */
export const ButtonTranslate = ({ isActive, onPress, disabled = false }: Props) => (
  <Pressable
    label="Dịch"
    expanded={isActive}
    activeOpacity={0.5}
    disabled={disabled}
    style={[styles.disc, isActive && styles.active, disabled && styles.disabled]}
    onPress={() => onPress(!isActive)}
  >
    <Icon
      name="translate"
      size={ratioW(20)}
      color={isActive ? CommonColors.orange7 : CommonColors.white}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  disc: {
    width: ratioW(40),
    height: ratioW(40),
    borderRadius: ratioW(20),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white_02,
  },
  active: { backgroundColor: CommonColors.orange5 },
  disabled: { opacity: 0.5 },
});
