/*
 * Draws the tab bar of the centre as a row of pressable labels over a sliding marker. `position`
 * comes from the swiped pages and moves the marker without a render, while `selected` decides the
 * weight of the labels and what a screen reader announces. A press only calls `select`, and the
 * parent changes the page.
 */
import { Animated, StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import type { PagesState } from '#/components/SwipedPages';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props extends Pick<PagesState, 'position' | 'select'> {
  tabs: { key: string; title: string; hasNews: boolean }[];
  selected: number;
}

/** The labels of the centre's two tabs. The marker behind them follows a swipe. */
export function CentreTabs({ tabs, selected, position, select }: Props) {
  // Position 0 is the first tab and 1 the second, so halfway through a swipe the marker has moved
  // by half its width. Clamping keeps it inside the bar if a swipe goes past either end. A third
  // tab would need another range.
  const translateX = position.interpolate({
    inputRange: [0, 1],
    outputRange: [0, MARKER_WIDTH],
    extrapolate: 'clamp',
  });

  // The marker comes before the tabs so that they are drawn on top of it.
  return (
    <View role="tablist" style={styles.bar}>
      <Animated.View style={[styles.marker, { transform: [{ translateX }] }]} />
      {tabs.map(({ key, title, hasNews }, index) => (
        <Pressable
          key={key}
          role="tab"
          label={hasNews ? `${title}, có tin mới` : title}
          selected={index === selected}
          activeOpacity={0.8}
          style={styles.tab}
          onPress={() => select(index)}
        >
          <Text
            size={14}
            weight={index === selected ? 'semibold' : 'regular'}
            numberOfLines={1}
            style={styles.title}
          >
            {title}
          </Text>
          {hasNews && <View style={styles.dot} />}
        </Pressable>
      ))}
    </View>
  );
}

const WIDTH = ratioW(248);
const RIM = ratioW(4);
/**
 * Before scaling, this is 248 / 2 - 4 = 120. The marker covers 4 to 124, and after moving by its
 * own width 124 to 244, which leaves the same rim of 4 on the right.
 */
const MARKER_WIDTH = WIDTH / 2 - RIM;
const DOT = ratioW(6);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    width: WIDTH,
    height: ratioW(40),
    borderRadius: 12,
    backgroundColor: '#F5F5F5',
  },
  marker: {
    position: 'absolute',
    top: RIM,
    bottom: RIM,
    left: RIM,
    width: MARKER_WIDTH,
    borderRadius: 10,
    backgroundColor: CommonColors.white,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: ratioW(12) },
  title: { color: CommonColors.text1 },
  dot: {
    position: 'absolute',
    top: ratioW(9),
    right: ratioW(12),
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: '#FF3A30',
  },
});
