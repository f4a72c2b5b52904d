import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Icon, type IconName } from '../graphics/Icon';
import { Spinner } from '../loaders/Spinner';
import { Pressable } from '../Pressable';

/**
 * The colours of a control. "dark" is for dark backgrounds, the others are for light ones. A "light" control
 * is green when it is on, and a "white" one is orange.
 */
export type ChatTone = 'light' | 'dark' | 'white';

interface Props {
  icon: IconName;
  label: string;
  isOn: boolean;
  /** Shows a spinner, and blocks presses. */
  isLoading?: boolean;
  isDisabled?: boolean;
  tone?: ChatTone;
  onPress: () => void;
}

/** A small round on/off button. */
export function ChatControl({
  icon,
  label,
  isOn,
  isLoading = false,
  isDisabled = false,
  tone = 'light',
  onPress,
}: Props) {
  const { off, on, offColor, onColor } = TONES[tone];
  return (
    <Pressable
      label={label}
      selected={isOn}
      busy={isLoading}
      disabled={isLoading || isDisabled}
      style={[styles.touchArea, isDisabled && styles.faded]}
      onPress={onPress}
    >
      <View style={[styles.disc, off, isOn && on]}>
        {isLoading ? (
          <Spinner size={ratioW(16)} color={offColor} />
        ) : (
          <Icon name={icon} size={ratioW(16)} color={isOn ? onColor : offColor} />
        )}
      </View>
    </Pressable>
  );
}

/** Shows and hides a bubble's translation. */
export const TranslateToggle = (props: Omit<Props, 'icon' | 'label'>) => (
  <ChatControl icon="translate" label="Dịch" {...props} />
);

const styles = StyleSheet.create({
  // Makes the touch area larger than the disc. This is done with padding, because a `hitSlop` has no effect
  // in browsers.
  touchArea: { padding: ratioW(6), marginHorizontal: -ratioW(4) },
  disc: {
    width: ratioW(28),
    height: ratioW(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(14),
    backgroundColor: CommonColors.white1,
  },
  on: { backgroundColor: CommonColors.jade_green },
  faded: { opacity: 0.5 },
  small: {
    width: ratioW(24),
    height: ratioW(24),
    borderRadius: ratioW(12),
    backgroundColor: 'rgba(44, 47, 51, 0.75)',
  },
  pale: { width: ratioW(24), height: ratioW(24), backgroundColor: '#ECEFF180' },
  glowing: { backgroundColor: '#FEE2C0' },
});

const TONES = {
  light: {
    off: undefined,
    on: styles.on,
    offColor: CommonColors.gray12,
    onColor: CommonColors.white,
  },
  dark: {
    off: styles.small,
    on: styles.glowing,
    offColor: CommonColors.white,
    onColor: CommonColors.orange,
  },
  white: {
    off: styles.pale,
    on: styles.glowing,
    offColor: CommonColors.gray1,
    onColor: CommonColors.orange,
  },
};
