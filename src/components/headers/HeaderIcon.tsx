import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '../Pressable';

interface Props {
  /** Without an icon, its place stays empty. */
  icon: ReactNode;
  /** The icon's name for screen readers. */
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** An icon button of a top bar. Its touch area is larger than the icon. */
export function HeaderIcon({ icon, label, onPress, disabled = false, style }: Props) {
  if (!icon) return <View style={style} />;
  return (
    <Pressable label={label} style={styles.touchArea} disabled={disabled} onPress={onPress}>
      <View style={style}>{icon}</View>
    </Pressable>
  );
}

/**
 * Padding that extends the touch area beyond the icon, in points. A `hitSlop` would have no effect in
 * browsers.
 */
const TOUCH_MARGIN = 10;

const styles = StyleSheet.create({
  touchArea: { padding: TOUCH_MARGIN, margin: -TOUCH_MARGIN },
});
