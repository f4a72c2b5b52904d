import { CommonColors } from '#/theme/colors';

/** The colours for the letters of a word that the learner has said, by their scores. */
export const LETTER_COLORS = {
  weak: 'rgb(238,123,84)',
  middle: 'rgb(248,206,101)',
  good: 'rgb(91,180,98)',
  none: CommonColors.shadow3,
};
