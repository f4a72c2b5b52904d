import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '../Pressable';

interface Props {
  /** Without one the place stays empty. */
  icon: ReactNode;
  /** What a screen reader says for the icon. */
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A button of a top bar, which is found just beside its icon as well. */
export function HeaderIcon({ icon, label, onPress, disabled = false, style }: Props) {
  if (!icon) return <View style={style} />;
  return (
    <Pressable label={label} style={styles.touchArea} disabled={disabled} onPress={onPress}>
      <View style={style}>{icon}</View>
    </Pressable>
  );
}

/** How far beyond an icon a finger still finds it; in place of a `hitSlop`, which browsers lack. */
const TOUCH_MARGIN = 10;

const styles = StyleSheet.create({
  touchArea: { padding: TOUCH_MARGIN, margin: -TOUCH_MARGIN },
});
