import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { glide } from '#/platform/drawing/motion';

interface Props {
  children?: ReactNode;
  isShow?: boolean;
  /** How long the content takes to appear, in milliseconds. It disappears in three quarters of that time. */
  duration?: number;
  /** How far the content rises into its place, in points. */
  customValueTranslateY?: number;
  /** Makes the content appear this many milliseconds after mount, even if `isShow` is false. */
  delay?: number;
  /** Called each time the content has appeared. */
  onAnimationDone?: () => void;
  /** Shows the content at once, without the animation and its wrapper. */
  disableAnimated?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Fades its content in when `isShow` is true, and out when it is false. While fading in, the content rises
 * into place.
 */
export function ElementAnimation({
  children,
  isShow = false,
  duration = 350,
  customValueTranslateY = 8,
  delay,
  onAnimationDone,
  disableAnimated = false,
  containerStyle,
}: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isDue, setDue] = useState(false);

  const onDone = useRef(onAnimationDone);
  useEffect(() => {
    onDone.current = onAnimationDone;
    return () => {
      onDone.current = undefined;
    };
  }, [onAnimationDone]);

  const appear = useEffectEvent(() => {
    const tellDone = () => onDone.current?.();
    glide(progress, 1, { duration }, tellDone);
  });
  const disappear = useEffectEvent(() => {
    glide(progress, 0, { duration: duration * 0.75 });
  });

  useEffect(() => {
    if (isShow) appear();
    else disappear();
    return () => setDue(false);
  }, [isShow]);

  useEffect(() => {
    if (!delay) return undefined;
    const timer = setTimeout(() => {
      setDue(true);
      appear();
    }, delay);
    return () => clearTimeout(timer);
  }, [delay]);

  const rising = {
    opacity: progress,
    transform: [
      {
        translateY: progress.interpolate({
          inputRange: [0, 1],
          outputRange: [customValueTranslateY, 0],
        }),
      },
    ],
  };

  const reach = useOutOfSight(!isShow && !isDue);

  if (disableAnimated) return children;
  return (
    <Animated.View {...reach} style={[containerStyle, rising]}>
      {children}
    </Animated.View>
  );
}
