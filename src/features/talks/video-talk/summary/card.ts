import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The common look of the summary's cards. */
export const card = StyleSheet.create({
  card: {
    gap: ratioW(14),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  line: { height: 1, backgroundColor: CommonColors.gray15 },
});
