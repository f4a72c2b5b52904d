import type { ViewStyle } from 'react-native';
import { makeMutable } from 'react-native-reanimated';

import type { Box } from './measure-row';
import type { Bank } from './moves';

export interface BankSizes {
  wordHeight: number;
  lineHeight: number;
  wordGap: number;
  wordBankOffsetY: number;
}

/** The result of measuring the words. */
export interface BankLayout {
  /** The number of rows in the bank. */
  numLines: number;
  /** The position and size of the placeholder that each item leaves in the bank. */
  wordStyles: ViewStyle[];
  bank: Bank;
}

/**
 * A bank with more rows than this gets an answer area that is one row shorter than the bank. `answerRows`
 * adds the row if the answer needs it.
 */
const TALL = 3;

/** Creates a bank from the measured boxes. All words start in the bank, which is below the answer area. */
export function makeBank(
  boxes: readonly Box[],
  containerWidth: number,
  { wordHeight, lineHeight, wordGap, wordBankOffsetY }: BankSizes,
  onChange: Bank['onChange'],
): BankLayout {
  const numLines = new Set(boxes.map(({ y }) => y)).size;
  const answerLines = numLines > TALL ? numLines - 1 : numLines;
  const bankTop = answerLines * lineHeight + 2 * wordBankOffsetY;
  return {
    numLines,
    wordStyles: boxes.map(({ x, y, width }) => ({
      position: 'absolute',
      top: bankTop + y,
      left: x + wordGap,
      width: width - 2 * wordGap,
      height: wordHeight,
    })),
    bank: {
      offsets: boxes.map(({ x, y, width }) => ({
        order: makeMutable(-1),
        x: makeMutable(0),
        y: makeMutable(0),
        width,
        originalX: x,
        originalY: bankTop + y,
      })),
      held: makeMutable(-1),
      wasPlaced: makeMutable(false),
      isLocked: makeMutable(false),
      containerWidth,
      wordHeight,
      wordGap,
      lineGap: lineHeight - wordHeight,
      wordBankOffsetY,
      answerLines,
      onChange,
    },
  };
}
