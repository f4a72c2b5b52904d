import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

/** What a loop changes, as it stands at one of its ends. */
export interface LoopEnd {
  opacity?: number;
  transform?: { [property: string]: number | string }[];
}

export interface LoopingProps extends Omit<ViewProps, 'onLayout'> {
  /** Milliseconds from one end to the other, where it begins again. */
  ms: number;
  /** The part of the way that lies behind it at first, so that several can go one after the other. */
  startAt?: number;
}

/** A view that goes evenly from one end to the other, again and again, for as long as it shows. */
export function looping(from: LoopEnd, to: LoopEnd) {
  // The phone itself moves views by points only. Given a share of their size, they vanish.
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
