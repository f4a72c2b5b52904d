import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Icon } from '../graphics/Icon';
import { Pressable } from '../Pressable';

interface Props {
  onPress?: () => void;
  /** Replaces the speaker icon, for example for the learner's own recording. */
  icon?: ReactNode;
  /** The button's name for screen readers. */
  label?: string;
  isDisabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A round button to listen to something. `onPress` plays it. */
export const GlobalVolume = ({
  onPress,
  icon,
  label = 'Nghe mẫu',
  isDisabled = false,
  containerStyle,
}: Props) => (
  <Pressable
    label={label}
    disabled={isDisabled}
    activeOpacity={0.5}
    style={[styles.button, isDisabled && styles.disabled, containerStyle]}
    onPress={onPress}
  >
    {icon ?? <Icon name="volume" size={ratioW(24)} color={CommonColors.blue1} />}
  </Pressable>
);

/** A button to hear the example slowly, for the left side of a record button. */
export const SlowVolume = (props: Pick<Props, 'isDisabled' | 'onPress'>) => (
  <GlobalVolume
    {...props}
    label="Nghe chậm"
    icon={<Icon name="snail" size={ratioW(24)} color={CommonColors.blue1} />}
    containerStyle={styles.slow}
  />
);

const styles = StyleSheet.create({
  button: {
    width: ratioW(48),
    height: ratioW(48),
    borderRadius: ratioW(24),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.peri_pink,
  },
  disabled: { opacity: 0.5 },
  slow: { position: 'absolute', left: ratioW(24) },
});
