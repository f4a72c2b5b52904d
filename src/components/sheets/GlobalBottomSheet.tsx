import { useEffect, useLayoutEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { setReachable } from '#/platform/window-focus';
import { CommonColors } from '#/theme/colors';

interface Props {
  children: ReactNode;
  visible: boolean;
  /** How far down the panel hides: at least its own height. */
  height?: number;
  /** Milliseconds to slide in; sliding out takes half of them. */
  duration?: number;
  bgColor?: string;
  wrapStyle?: StyleProp<ViewStyle>;
}

/** A panel at the bottom edge of its screen, which stays mounted while it is hidden. */
export function GlobalBottomSheet({
  children,
  visible,
  height = 500,
  duration = 200,
  bgColor = CommonColors.white,
  wrapStyle,
}: Props) {
  const panel = useRef<View>(null);
  const shift = useSharedValue(height);

  useEffect(() => {
    const way = visible ? { to: 0, duration } : { to: height, duration: duration / 2 };
    shift.set(withTiming(way.to, { duration: way.duration }));
  }, [shift, visible, height, duration]);
  useLayoutEffect(() => setReachable(panel.current, visible), [visible]);

  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: shift.value }] }));

  return (
    <Animated.View
      ref={panel}
      testID="bottom-sheet"
      pointerEvents={visible ? 'auto' : 'none'}
      aria-hidden={!visible}
      style={[styles.panel, { backgroundColor: bgColor }, wrapStyle, sliding]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ panel: { position: 'absolute', bottom: 0, left: 0, right: 0 } });
