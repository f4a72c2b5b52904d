/*
 * Turns one flag, `isOpen`, into both the behaviour and the look of a button: when it is false,
 * presses are disabled and the picture turns grey and faint.
 */
import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Grayscale } from '#/platform/drawing/grayscale';
import { ratioW } from '#/theme/scale';

interface Props {
  label: string;
  picture: ImageSourcePropType;
  isOpen: boolean;
  onPress: () => void;
}

/** A button beside the microphone, grey while it can't be pressed. */
export const RoundButton = ({ label, picture, isOpen, onPress }: Props) => (
  <Pressable label={label} disabled={!isOpen} onPress={onPress}>
    <Grayscale isOn={!isOpen} style={!isOpen && styles.shut}>
      <Image source={picture} style={styles.icon} />
    </Grayscale>
  </Pressable>
);

/**
 * RepeatButton leaves an empty space as wide as this icon where it shows no button.
 */
const styles = StyleSheet.create({
  icon: { width: ratioW(48), height: ratioW(48) },
  shut: { opacity: 0.4 },
});
