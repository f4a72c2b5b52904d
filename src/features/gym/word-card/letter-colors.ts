import { CommonColors } from '#/theme/colors';

/** For the letters of a word that has been said. */
export const LETTER_COLORS = {
  weak: 'rgb(238,123,84)',
  middle: 'rgb(248,206,101)',
  good: 'rgb(91,180,98)',
  none: CommonColors.shadow3,
};
