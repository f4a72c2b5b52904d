import { BlurView } from 'expo-blur';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { Route } from 'react-native-tab-view';

import { Pressable } from '#/components/Pressable';
import type { PagesState } from '#/components/SwipedPages';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { MARGIN, SHEET_COLOR } from './look';

const BAR_HEIGHT = ratioW(49);
const RIM = ratioW(4);
const SHEET_CORNER = ratioW(20);
export const BAND_HEIGHT = BAR_HEIGHT + 2 * MARGIN + SHEET_CORNER;

/**
 * The space for the tabs, which stays when there are none. Below it is the rounded top of the sheet that
 * shows the tasks.
 */
export const TabBand = ({ children }: { children?: ReactNode }) => (
  <View>
    <View style={styles.band}>{children}</View>
    <View style={styles.sheetTop} />
  </View>
);

interface Props extends PagesState {
  routes: Route[];
  selected: number;
}

/** The tabs for a lesson's parts. Their marker moves along with the pages, even in the middle of a swipe. */
export function PartTabs({ routes, selected, position, layout, select }: Props) {
  const width = (layout.width - 2 * (MARGIN + RIM)) / routes.length;
  const last = routes.length - 1;
  const translateX = position.interpolate({
    inputRange: [0, last],
    outputRange: [0, last * width],
    extrapolate: 'clamp',
  });

  /**
   * Fades one of a tab's two labels. The dark one is visible where the marker is, and the white one
   * everywhere else.
   */
  const fade = (index: number, outputRange: number[]) => ({
    opacity: position.interpolate({
      inputRange: [index - 1, index, index + 1],
      outputRange,
      extrapolate: 'clamp',
    }),
  });

  return (
    <BlurView role="tablist" intensity={30} tint="light" style={styles.bar}>
      <Animated.View
        testID="part-marker"
        style={[styles.marker, { width, transform: [{ translateX }] }]}
      />
      {routes.map(({ key, title = '' }, index) => (
        <Pressable
          key={key}
          role="tab"
          label={title}
          selected={index === selected}
          activeOpacity={0.8}
          style={styles.tab}
          onPress={() => select(index)}
        >
          <Animated.View style={[styles.label, fade(index, [1, 0, 1])]}>
            <Text size={15} style={styles.besideMarker}>
              {title}
            </Text>
          </Animated.View>
          <Animated.View style={[styles.label, fade(index, [0, 1, 0])]}>
            <Text size={15} weight="semibold">
              {title}
            </Text>
          </Animated.View>
        </Pressable>
      ))}
    </BlurView>
  );
}

const styles = StyleSheet.create({
  band: { height: BAR_HEIGHT, margin: MARGIN },
  sheetTop: {
    height: SHEET_CORNER,
    borderTopLeftRadius: SHEET_CORNER,
    borderTopRightRadius: SHEET_CORNER,
    backgroundColor: SHEET_COLOR,
    // If the height isn't a whole number of pixels, there is a gap below. This shadow fills it, so that the
    // picture doesn't show through.
    boxShadow: `0 1px 0 ${SHEET_COLOR}`,
  },
  bar: {
    flex: 1,
    flexDirection: 'row',
    padding: RIM,
    borderRadius: BAR_HEIGHT / 2,
    overflow: 'hidden',
  },
  marker: {
    position: 'absolute',
    top: RIM,
    bottom: RIM,
    left: RIM,
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: CommonColors.white,
  },
  tab: { flex: 1, borderRadius: BAR_HEIGHT / 2 },
  label: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  besideMarker: { color: CommonColors.white },
});
