import { useRef, useState } from 'react';
import { StyleSheet, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { openSearch, SEARCH_HEIGHT } from './SearchQuiboButton';

/** Tracks how far the search field has been scrolled out at the top of the screen. */
export function useScrolledField() {
  /**
   * How far the field's upper edge is above the top of the screen. Negative while the field is fully
   * visible.
   */
  const above = useSharedValue(-1);
  const [isAbove, setAbove] = useState(false);
  const place = useRef<{ top?: number; scrolledBy: number }>({ scrolledBy: 0 });

  function look() {
    const { top, scrolledBy } = place.current;
    if (top === undefined) return;
    above.set(scrolledBy - top);
    setAbove(scrolledBy > top);
  }

  return {
    above,
    isAbove,
    setTop(top: number) {
      place.current.top = top;
      look();
    },
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      place.current.scrolledBy = nativeEvent.contentOffset.y;
      look();
    },
  };
}

interface Props {
  above: SharedValue<number>;
  isAbove: boolean;
}

/** A round search button that fades in as the search field scrolls out of sight. */
export function SearchFloatButton({ above, isAbove }: Props) {
  const place = useOutOfSight(!isAbove);
  const showing = useAnimatedStyle(() => ({
    opacity: interpolate(above.value, [0, SEARCH_HEIGHT], [0, 1], 'clamp'),
    transform: [{ scale: above.value < 0 ? 0 : 1 }],
  }));

  return (
    <Animated.View {...place} style={[styles.place, showing]}>
      <Pressable label="Tìm tình huống" style={styles.button} onPress={openSearch}>
        <Icon name="search" size={ratioW(22)} color={CommonColors.jade_green} />
      </Pressable>
    </Animated.View>
  );
}

const SIZE = ratioW(44);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 90, right: 14 },
  button: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 10px ${CommonColors.shadow5}`,
  },
});
