import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

/** The values of the animated properties at one end of the loop. */
export interface LoopEnd {
  opacity?: number;
  transform?: { [property: string]: number | string }[];
}

export interface LoopingProps extends Omit<ViewProps, 'onLayout'> {
  /**
   * How long the view takes to get from the first end to the second, in milliseconds. It then starts again.
   */
  ms: number;
  /** Where in the loop the view begins, from 0 to 1. Lets several views follow one another. */
  startAt?: number;
}

/** Makes a view that changes evenly from `from` to `to`, again and again, while it is mounted. */
export function looping(from: LoopEnd, to: LoopEnd) {
  // Whether the view's size is needed, to convert percentages to points. Native animations can't use
  // percentages: the view would vanish.
  const isRelative = JSON.stringify([from, to]).includes('%');

  return function Looping({ ms, startAt = 0, style, ...props }: LoopingProps) {
    const [time] = useState(() => new Animated.Value(0));
    const [{ width, height }, setSize] = useState({ width: 0, height: 0 });

    useEffect(() => {
      const timing = { toValue: 1, duration: ms, easing: Easing.linear, useNativeDriver: true };
      const loop = Animated.loop(Animated.timing(time, timing));
      loop.start();
      return () => loop.stop();
    }, [time, ms]);

    const place = Animated.modulo(Animated.add(time, startAt), 1);
    const between = (start?: number | string, end?: number | string) =>
      place.interpolate({ inputRange: [0, 1], outputRange: [start, end] as number[] });
    const inPoints = (property: string, end?: number | string) =>
      typeof end === 'string' && end.endsWith('%')
        ? (parseFloat(end) / 100) * (property === 'translateX' ? width : height)
        : end;
    const opacity = from.opacity !== undefined && { opacity: between(from.opacity, to.opacity) };
    const transform = from.transform?.map((part, index) =>
      Object.fromEntries(
        Object.entries(part).map(([property, start]) => [
          property,
          between(inPoints(property, start), inPoints(property, to.transform?.[index]?.[property])),
        ]),
      ),
    );

    return (
      <Animated.View
        onLayout={isRelative ? ({ nativeEvent }) => setSize(nativeEvent.layout) : undefined}
        {...props}
        style={[style, opacity, transform && ({ transform } as object)]}
      />
    );
  };
}
