import { StyleSheet, View } from 'react-native';

import { useSettled } from '#/hooks/settled';

/**
 * Covers content that has just appeared, or that isn't in front yet, so that the second tap of a double tap
 * doesn't press it.
 */
export function TapShield({ isInFront = true }: { isInFront?: boolean }) {
  return useSettled(isInFront) ? null : <TouchShield />;
}

/** Blocks touches for as long as it is mounted. */
export const TouchShield = () => <View testID="touch-shield" style={styles.shield} />;

const styles = StyleSheet.create({
  shield: {
    ...StyleSheet.absoluteFill,
    // Nobody sees this colour. But without one, phones would remove the view, because it is empty, and on
    // Android, the gesture library would reach through it.
    backgroundColor: '#00000001',
  },
});
