import { CommonColors } from '#/theme/colors';

import { getColorPronunciation } from './grades';

it.each([
  [49.9, '#FF3A30'],
  [50, CommonColors.orange],
  [75, 'rgb(91,180,98)'],
  [100, 'rgb(91,180,98)'],
  [101, CommonColors.shadow3],
  [NaN, CommonColors.shadow3],
  [undefined, CommonColors.shadow3],
])('gives the score %p the colour %p', (score, color) =>
  expect(getColorPronunciation(score)).toBe(color),
);
