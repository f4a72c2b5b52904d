import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** What the cards of the day have in common. */
export const { card } = StyleSheet.create({
  card: {
    alignItems: 'center',
    marginHorizontal: ratioW(16),
    paddingTop: ratioW(24),
    borderWidth: 1,
    borderColor: CommonColors.bg_tertiary,
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
});
