import { AppConfig } from '#/theme/app-config';
import { CommonColors } from '#/theme/colors';
import { withoutNoise } from '#/utils/numbers';

/** How good a result is, in words and by a colour. */
export interface Verdict {
  text?: string;
  color: string;
}

const { green2: GREEN, yellow2: YELLOW, red1: RED } = AppConfig.color;

export function getPronunciationStyle(percent: number): Verdict {
  if (percent >= 75) return { text: 'Chuẩn bản xứ luôn!!!', color: GREEN };
  if (percent >= 50) return { text: 'Không tệ chút nào!', color: YELLOW };
  return { text: 'Cố gắng đạt ít nhất 50% nhé!', color: RED };
}

/** Judges a response time. Above `slow` seconds, it is too slow. */
export function getReflexStyle(seconds: number, slow = 5): Verdict {
  if (seconds < 3) return { text: 'Quá ổn luôn!', color: GREEN };
  if (seconds <= slow) return { text: 'Cố thêm chút nữa nha! ', color: YELLOW };
  return { text: 'Cố gắng đạt 3 giây nha!', color: RED };
}

/** Judges how many sentences were right. @public */
export function getSentenceStyle(count: number): Verdict {
  if (count >= 3) return { color: GREEN };
  return { color: count >= 2 ? YELLOW : RED };
}

/**
 * The verdict on the pronunciation and the response time if no answer was right, so that neither was
 * measured.
 */
export const NO_RESULT: Verdict = { text: 'Bạn phải thành công ít nhất một câu', color: RED };
export const NO_RESULT_COLOR = CommonColors.gray2;

/** The score as a percentage, rounded to the nearest whole number. `score` is between 0 and 1. */
export const nearestPercentOf = (score: number) => Math.round(withoutNoise(score * 100));

/** The score as a percentage, rounded up. `score` is between 0 and 1. */
export const percentOf = (score: number) => Math.ceil(withoutNoise(score * 100));

export const secondsOf = (time: number) => (Math.round(withoutNoise(time * 100)) / 100).toFixed(2);

type Tile = 'SENTENCE' | 'PRONUNCIATION' | 'TIME';

/** The colour of a result as the server has written it: "2/3", "80%", "2.3s". */
export function colorOf(type: Tile, result = '') {
  const value = parseFloat(result) || 0;
  const styles = {
    SENTENCE: getSentenceStyle,
    PRONUNCIATION: getPronunciationStyle,
    TIME: getReflexStyle,
  };
  return styles[type](value).color;
}
