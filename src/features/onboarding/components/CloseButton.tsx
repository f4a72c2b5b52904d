/*
 * Draws a cross that calls `onPress`, in a colour that the caller chooses to suit its background.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

/** The cross of a proposal, at the top left. */
export const CloseButton = ({ color, onPress }: { color: string; onPress: () => void }) => (
  <Pressable label="Để sau" hitSlop={hitSlop} style={styles.button} onPress={onPress}>
    <Icon name="x" size={ratioW(24)} color={color} />
  </Pressable>
);

/**
 * `flex-start` keeps the button as wide as its icon in a column, where it could otherwise stretch
 * across the screen.
 */
const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: ratioW(16), marginLeft: ratioW(16) },
});
