/*
 * Holds the size and the styles that the cards of a dub share.
 */
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * DubCards also derives the arrow's position and the margin below the spotlit row from the height.
 */
export const CARD = { width: ratioW(311), height: ratioW(228), gap: ratioW(8) };

export const cardStyles = StyleSheet.create({
  card: {
    padding: ratioW(16),
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
  title: { textAlign: 'center', color: CommonColors.text1 },
  text: { textAlign: 'center', color: CommonColors.text2 },
});
