import { StyleSheet, View } from 'react-native';

import { useSettled } from '#/hooks/settled';

/** Lies over what has just come, or isn't in front: the second tap of a double tap ends here. */
export function TapShield({ isInFront = true }: { isInFront?: boolean }) {
  return useSettled(isInFront) ? null : <View style={styles.shield} />;
}

const styles = StyleSheet.create({
  shield: StyleSheet.absoluteFill,
});
