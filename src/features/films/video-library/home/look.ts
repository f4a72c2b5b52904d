import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export const sectionStyles = StyleSheet.create({
  section: { gap: ratioW(12) },
  title: { color: CommonColors.text1 },
});
