import { Images } from '#/assets/images';
import { PASS_SCORE } from '#/components/score/score-band';

import type { SpeechCheckResult } from '../speech/types';

/** From this score on, a take was close. */
const NEAR = 30;

const comfort = (text: string, icon: typeof Images.icon1_head) => ({ text, icon, bgType: 2 });

const RIGHT = { text: 'Đúng rồi bạn ơi!', icon: Images.icon1_head, bgType: 1 };
const CLOSE = comfort('Gần đúng rồi', Images.icon10_head);
const FAR = [
  comfort('Có vẻ chưa đúng', Images.icon8_head),
  comfort('Thử lại nữa nhé', Images.icon2_head),
];
const STILL_FAR = comfort('Thử lại sau bạn nhé', Images.icon2_head);

/** In percent. */
export const scoreOf = ({ total_score = 0 }: SpeechCheckResult) => Math.round(total_score * 100);

export const isRight = (score: number) => score >= PASS_SCORE;

/** What is said to a take of a phrase, and whether it opens the way on. Tries count from 1. */
export function verdictOn(score: number, tryNumber: number) {
  if (isRight(score)) return { bubble: RIGHT, opensWay: true };
  if (score >= NEAR) return { bubble: CLOSE, opensWay: tryNumber === 2 };
  return { bubble: FAR[tryNumber - 1] ?? STILL_FAR, opensWay: tryNumber > FAR.length };
}

/** Once open, the way on stays open. */
export const mayGoOn = (takes: readonly SpeechCheckResult[]) =>
  takes.some((take, index) => verdictOn(scoreOf(take), index + 1).opensWay);
