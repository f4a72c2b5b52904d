import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  isPaused: boolean;
  disabled: boolean;
  onPress: () => void;
}

export const PlayButton = ({ isPaused, disabled, onPress }: Props) => (
  <Pressable
    label={isPaused ? 'Phát' : 'Dừng'}
    disabled={disabled}
    style={[styles.button, disabled && styles.dimmed]}
    onPress={onPress}
  >
    <Icon filled name={isPaused ? 'play' : 'pause'} size={ratioW(28)} color={CommonColors.white} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    width: ratioW(64),
    height: ratioW(64),
    borderRadius: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.blue1,
  },
  dimmed: { opacity: 0.4 },
});
