import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

const CARD_WIDTH = ratioW(327);
/**
 * The distance from one card to the next. It is less than a card's width, because the cards beside the
 * middle one are shown smaller.
 */
const SLOT = ratioW(321.5);

/**
 * The size of the row of cards. The row is as high as the card in the middle. Set `isClosing` for the last
 * card, which is higher than the others.
 */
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
