import { StyleSheet, View } from 'react-native';

import { absoluteStyle } from '#/theme/sizes';

import type { GrayscaleProps } from './grayscale';

/** iOS knows no grey filter. A colourless layer takes the colours out of what lies below it. */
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
