import { StyleSheet, View } from 'react-native';

import { useSettled } from '#/hooks/settled';

/** Lies over what has just come, or isn't in front: the second tap of a double tap ends here. */
export function TapShield({ isInFront = true }: { isInFront?: boolean }) {
  return useSettled(isInFront) ? null : <TouchShield />;
}

/** Keeps touches away for as long as it is there. Phones would leave out a view that shows nothing. */
export const TouchShield = () => <View collapsable={false} style={styles.shield} />;

const styles = StyleSheet.create({
  shield: StyleSheet.absoluteFill,
});
