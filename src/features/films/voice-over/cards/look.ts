import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

const CARD_WIDTH = ratioW(327);
/** A little less than a card: those beside the middle one are smaller, and stand close. */
const SLOT = ratioW(321.5);

/** The row is as high as the card in the middle: the closing one is higher than a line's. */
export const rowSize = (isClosing: boolean) => ({
  width: CARD_WIDTH,
  height: ratioW(isClosing ? 245 : 210),
  gap: SLOT - CARD_WIDTH,
  rowWidth: CommonSize.srcWidth,
});

export const cardStyles = StyleSheet.create({
  card: {
    flex: 1,
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  text: { textAlign: 'center', color: CommonColors.text3 },
});
