import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ratioW } from '#/theme/scale';

/** The place for a step's buttons, at a safe distance from the bottom edge of the phone. */
export function Foot({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.foot, style, { paddingBottom: ratioW(24) + bottom }]}>{children}</View>
  );
}

const styles = StyleSheet.create({ foot: { alignItems: 'center', paddingTop: ratioW(8) } });
