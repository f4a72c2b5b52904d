import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The frame of a sound's lesson in the list, and of its placeholder. */
export const LessonCard = ({ heading, parts }: { heading: ReactNode; parts: ReactNode }) => (
  <View style={styles.card}>
    <View style={styles.heading}>{heading}</View>
    <View style={styles.parts}>{parts}</View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    gap: ratioW(16),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 14px ${CommonColors.shadow}`,
  },
  heading: { minHeight: ratioW(32), flexDirection: 'row', alignItems: 'center', gap: ratioW(12) },
  parts: { minHeight: ratioW(100), flexDirection: 'row', gap: ratioW(8) },
});
