import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** What the cards of the summary share. */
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
