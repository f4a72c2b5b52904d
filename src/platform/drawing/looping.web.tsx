import { StyleSheet, View } from 'react-native';

import type { LoopEnd, LoopingProps } from './looping';

/**
 * Turns one end of a loop into CSS, because React Native Web doesn't convert the transforms in keyframes.
 */
const toCss = ({ transform = [], ...rest }: LoopEnd) => ({
  ...rest,
  transform: transform
    .flatMap((part) => Object.entries(part))
    .map(([property, value]) => {
      const isLength = typeof value === 'number' && property.startsWith('translate');
      return `${property}(${value}${isLength ? 'px' : ''})`;
    })
    .join(' '),
});

/** Uses a CSS animation, which keeps running while the page is busy. */
export function looping(from: LoopEnd, to: LoopEnd) {
  const styles = StyleSheet.create({
    loop: {
      animationKeyframes: [{ '0%': toCss(from), '100%': toCss(to) }],
      animationIterationCount: 'infinite',
      animationTimingFunction: 'linear',
    } as object,
  });

  return function Looping({ ms, startAt = 0, style, ...props }: LoopingProps) {
    const timing = { animationDuration: `${ms}ms`, animationDelay: `${-startAt * ms}ms` } as object;
    return <View {...props} style={[styles.loop, timing, style]} />;
  };
}
