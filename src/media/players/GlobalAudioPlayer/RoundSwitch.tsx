import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  label: string;
  isOn: boolean;
  icon: ReactNode;
  onPress: () => void;
}

/** A round button that switches something on and off. */
export const RoundSwitch = ({ label, isOn, icon, onPress }: Props) => (
  <Pressable
    role="switch"
    label={label}
    checked={isOn}
    style={[styles.button, isOn && styles.on]}
    onPress={onPress}
  >
    {icon}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    width: ratioW(48),
    height: ratioW(48),
    borderRadius: ratioW(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.gray3,
  },
  // The two background colours are hard to tell apart, so a ring shows that the switch is on.
  on: {
    borderWidth: ratioW(1.5),
    borderColor: CommonColors.peri,
    backgroundColor: CommonColors.peri_pink,
  },
});
