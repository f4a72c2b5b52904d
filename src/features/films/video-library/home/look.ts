import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The styles that the sections of the library share. */
export const sectionStyles = StyleSheet.create({
  section: { gap: ratioW(12) },
  title: { color: CommonColors.text1 },
});
