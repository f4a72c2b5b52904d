import { CommonColors } from '#/theme/colors';

export const STARS = [1, 2, 3, 4, 5];

const TEXTS = [
  { text: 'Rất không phù hợp', color: CommonColors.red3 },
  { text: 'Không phù hợp', color: CommonColors.red3 },
  { text: 'Bình thường', color: CommonColors.orange },
  { text: 'Hài lòng', color: CommonColors.green4 },
  { text: 'Tuyệt vời', color: CommonColors.green4 },
];

/** What so many stars say; nothing while there is none. */
export const setPropertyTextRating = (star: number) => TEXTS[star - 1];

/** The star for a place in a row of this width. Outside the row there is none. */
export function starAt(x: number, width: number) {
  if (x < 0 || x >= width) return undefined;
  const fifth = width / STARS.length;
  return x < 4 * fifth ? Math.max(Math.ceil(x / fifth), 1) : 5;
}
