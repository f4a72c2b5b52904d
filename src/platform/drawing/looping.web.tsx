import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { watchInView } from './in-view';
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

/**
 * Uses a CSS animation, which keeps running while the page is busy. It pauses while the view's parent is out
 * of view. The view itself doesn't count, because the animation may move it out of its parent.
 */
export function looping(from: LoopEnd, to: LoopEnd) {
  const styles = StyleSheet.create({
    loop: {
      animationKeyframes: [{ '0%': toCss(from), '100%': toCss(to) }],
      animationIterationCount: 'infinite',
      animationTimingFunction: 'linear',
    } as object,
  });

  return function Looping({ ms, startAt = 0, style, ...props }: LoopingProps) {
    // In the browser, the ref of a view is its DOM element.
    const view = useRef<View & HTMLDivElement>(null);
    useEffect(() => {
      const element = view.current!;
      return watchInView(element.parentElement!, (isInView) => {
        element.style.animationPlayState = isInView ? 'running' : 'paused';
        // Makes the browser apply the style, which it would put off in a covered tab.
        element.getAnimations();
      });
    }, []);

    const timing = { animationDuration: `${ms}ms`, animationDelay: `${-startAt * ms}ms` } as object;
    return <View ref={view} {...props} style={[styles.loop, timing, style]} />;
  };
}
