import { CommonColors } from '#/theme/colors';

export const STARS = [1, 2, 3, 4, 5];

const TEXTS = [
  { text: 'Rất không phù hợp', color: CommonColors.red3 },
  { text: 'Không phù hợp', color: CommonColors.red3 },
  { text: 'Bình thường', color: CommonColors.orange },
  { text: 'Hài lòng', color: CommonColors.green4 },
  { text: 'Tuyệt vời', color: CommonColors.green4 },
];

/** The text and colour for a number of stars. Undefined for 0. */
export const setPropertyTextRating = (star: number) => TEXTS[star - 1];

/** The star at the position `x` in a row of the given width. Undefined outside the row. */
export function starAt(x: number, width: number) {
  if (x < 0 || x >= width) return undefined;
  const fifth = width / STARS.length;
  return x < 4 * fifth ? Math.max(Math.ceil(x / fifth), 1) : 5;
}
