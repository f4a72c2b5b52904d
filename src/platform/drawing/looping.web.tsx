import { StyleSheet, View } from 'react-native';

import type { LoopEnd, LoopingProps } from './looping';

/** The browser's own animation, which goes on while the page is busy. */
export function looping(from: LoopEnd, to: LoopEnd) {
  const styles = StyleSheet.create({
    loop: {
      animationKeyframes: [{ '0%': from, '100%': to }],
      animationIterationCount: 'infinite',
      animationTimingFunction: 'linear',
    } as object,
  });

  return function Looping({ ms, startAt = 0, style, ...props }: LoopingProps) {
    const timing = { animationDuration: `${ms}ms`, animationDelay: `${-startAt * ms}ms` } as object;
    return <View {...props} style={[styles.loop, timing, style]} />;
  };
}
