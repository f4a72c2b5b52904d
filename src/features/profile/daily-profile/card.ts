import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The common style of the cards about the learner's day. */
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
