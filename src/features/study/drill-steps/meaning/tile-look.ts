/*
 * Chooses the colours of an answer tile from its state. Being disabled outranks a verdict, and a
 * verdict outranks the normal look; fading is then laid over the result.
 */
import type { TextStyle, ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';

export interface TileState {
  /**
   * Set once the answer has been judged. `isRight` is missing if the server didn't say whether the answer is
   * right.
   */
  verdict?: { isRight?: boolean };
  isFaded: boolean;
  isDisabled: boolean;
}

interface Look {
  box: ViewStyle;
  label: TextStyle;
}

const PLAIN = 'rgba(236, 239, 241, 0.5)';

const look = (backgroundColor: string, borderColor: string, color: string): Look => ({
  box: { backgroundColor, borderColor },
  label: { color },
});

const NORMAL = look(PLAIN, CommonColors.transparent, CommonColors.blue1);
const RIGHT = look('rgba(235, 249, 238, 0.25)', CommonColors.green, CommonColors.green);
const WRONG = look('#FEEFEC', CommonColors.red, CommonColors.red1);
/**
 * For an answer that was judged without being told right or wrong, so it gets neither green nor
 * red.
 */
const UNMARKED = look(CommonColors.transparent, CommonColors.blue1, CommonColors.blue1);
const DISABLED: Look = {
  box: { backgroundColor: CommonColors.gray3, borderColor: CommonColors.gray3 },
  label: { ...Fonts.BeVietnamProBold, color: CommonColors.B_W },
};

/**
 * Only `undefined` counts as unknown. Any other falsy value, such as null, gives the wrong look.
 */
function judged({ isRight }: { isRight?: boolean }) {
  if (isRight === undefined) return UNMARKED;
  return isRight ? RIGHT : WRONG;
}

export function tileLook({ verdict, isFaded, isDisabled }: TileState): Look {
  if (isDisabled) return DISABLED;
  const shown = verdict ? judged(verdict) : NORMAL;
  if (!isFaded) return shown;
  // Fading replaces the background and the label colour but keeps the border, so a faded right
  // answer still has its green outline.
  return { box: { ...shown.box, backgroundColor: PLAIN }, label: { color: '#E0E0E0' } };
}
