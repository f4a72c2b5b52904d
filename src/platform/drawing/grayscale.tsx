import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface GrayscaleProps {
  /** Lets the picture change between coloured and grey without loading again. */
  isOn?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws its picture in shades of grey. */
export function Grayscale({ isOn = true, style, children }: GrayscaleProps) {
  return <View style={[style, isOn && { filter: 'grayscale(1)' }]}>{children}</View>;
}
