import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  label: string;
  icon: 'snail' | 'headphones';
  /** Whether the button is shown. If not, its space stays empty. */
  isShown: boolean;
  isOn?: boolean;
  onPress: () => void;
}

/** A button beside the microphone. */
export const RoundButton = ({ label, icon, isShown, isOn, onPress }: Props) => (
  <View style={styles.place}>
    {isShown && (
      <Pressable
        label={label}
        selected={isOn}
        style={[styles.button, isOn && styles.on]}
        onPress={onPress}
      >
        <Icon
          name={icon}
          size={ratioW(24)}
          color={isOn ? CommonColors.white : CommonColors.jade_green}
        />
      </Pressable>
    )}
  </View>
);

const SIZE = ratioW(48);

const styles = StyleSheet.create({
  place: { width: SIZE, height: SIZE },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: CommonColors.theme3,
  },
  on: { backgroundColor: CommonColors.jade_green },
});
