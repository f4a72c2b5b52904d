import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface GrayscaleProps {
  /** Whether the content is grey. Changing this doesn't reload the pictures inside. */
  isOn?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Draws its content in shades of grey. */
export function Grayscale({ isOn = true, style, children }: GrayscaleProps) {
  return <View style={[style, isOn && { filter: 'grayscale(1)' }]}>{children}</View>;
}
