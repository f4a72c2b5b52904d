import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { TapShield } from '#/components/TapShield';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ItemBottomTab } from './ItemBottomTab';

/** The tab bar. It covers the bottom of each tab's screen, which has to leave room for it. */
export function GlobalBottomTab({ state, descriptors }: BottomTabBarProps) {
  const focused = state.routes[state.index];
  const style = focused && descriptors[focused.key]?.options.tabBarStyle;
  if (StyleSheet.flatten(style as ViewStyle)?.display === 'none') return null;

  return (
    <View style={styles.bar} accessibilityRole="tablist">
      {state.routes.map((route, index) => (
        <ItemBottomTab
          key={route.key}
          route={route}
          isFocused={index === state.index}
          label={String(descriptors[route.key]?.options.tabBarLabel ?? route.name)}
        />
      ))}
      {/* When a screen without the bar closes, the bar reappears under the learner's finger. A double
          tap must not press it. */}
      <TapShield />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    width: CommonSize.srcWidth,
    height: CommonSize.bottomTabHeight,
    paddingBottom: CommonSize.paddingBottom,
    flexDirection: 'row',
    backgroundColor: CommonColors.white,
    borderTopLeftRadius: ratioW(20),
    borderTopRightRadius: ratioW(20),
    boxShadow: '0 0 10px rgba(99, 79, 157, 0.18)',
  },
});
