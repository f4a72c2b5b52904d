import { StyleSheet, View } from 'react-native';

import { absoluteStyle } from '#/theme/sizes';

import type { GrayscaleProps } from './grayscale';

/** Draws its content in shades of grey, with a colourless layer on top. iOS has no greyscale filter. */
export function Grayscale({ isOn = true, style, children }: GrayscaleProps) {
  return (
    <View style={[styles.group, style]}>
      {children}
      {isOn && <View style={styles.colourless} />}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { isolation: 'isolate' },
  colourless: {
    position: 'absolute',
    ...absoluteStyle,
    backgroundColor: 'white',
    mixBlendMode: 'saturation',
    pointerEvents: 'none',
  },
});
