import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  label?: string;
  color: string;
  onPress: () => void;
}

/** A cross at the top left of a screen. */
export const CloseButton = ({ label = 'Để sau', color, onPress }: Props) => (
  <Pressable label={label} hitSlop={hitSlop} style={styles.button} onPress={onPress}>
    <Icon name="x" size={ratioW(24)} color={color} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: ratioW(16), marginLeft: ratioW(16) },
});
