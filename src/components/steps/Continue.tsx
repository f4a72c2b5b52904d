import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { Text } from '../Text';

interface Props {
  onPress?: () => void;
  disable?: boolean;
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** A button to continue, shaped like a tab at the right edge of the screen. */
export const Continue = ({ onPress, disable = false, title = 'Tiếp tục', style }: Props) => (
  <Pressable
    activeOpacity={0.5}
    disabled={disable}
    style={[styles.tab, disable && styles.disabled, style]}
    onPress={onPress}
  >
    <Text size={14} weight="semibold" style={styles.title}>
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    height: ratioW(48),
    justifyContent: 'center',
    paddingLeft: ratioW(24),
    paddingRight: ratioW(16),
    borderTopLeftRadius: ratioW(29),
    borderBottomLeftRadius: ratioW(29),
    backgroundColor: CommonColors.blue1,
  },
  disabled: { opacity: 0.5 },
  title: { color: CommonColors.white },
});
