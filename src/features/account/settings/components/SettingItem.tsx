/*
 * Draws one row of the settings list: an icon, a title that fills the free width, and a control or
 * an arrow at the right end. Whether there is a control also decides which component handles taps
 * on the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable, TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title?: string;
  icon: IconName;
  onPress: () => void;
  /**
   * A control at the right end, such as a switch. A tap on the row still calls `onPress`, but screen readers
   * only find the control.
   */
  control?: ReactNode;
  /**
   * Applied after the row's own title style, so it wins where both set the same property.
   */
  textStyle?: StyleProp<TextStyle>;
}

export function SettingItem({ title = '', icon, onPress, control, textStyle }: Props) {
  // This tests for a truthy value, but the arrow below replaces only null and undefined. Passing
  // `false` thus gives a `Pressable` row with neither control nor arrow.
  const Row = control ? TapSurface : Pressable;
  return (
    <Row style={styles.row} activeOpacity={0.5} onPress={onPress}>
      <Icon name={icon} size={20} color={CommonColors.jade_green} />
      <Text size={14} weight="semibold" style={[styles.title, textStyle]}>
        {title}
      </Text>
      {control ?? (
        <View>
          <Icon name="right" size={18} color={CommonColors.B_W} />
        </View>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: {
    width: ratioW(327),
    minHeight: ratioW(48),
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: ratioW(12),
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(8),
    borderRadius: 16,
    backgroundColor: CommonColors.white,
  },
  title: { flex: 1, color: CommonColors.text1 },
});
