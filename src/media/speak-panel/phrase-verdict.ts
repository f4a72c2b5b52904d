import { Images } from '#/assets/images';
import { PASS_SCORE } from '#/components/score/score-band';

import type { SpeechCheckResult } from '../speech/types';

/** The lowest score of a take that counts as close, in percent. */
const NEAR = 30;

const comfort = (text: string, icon: typeof Images.icon1_head) => ({ text, icon, bgType: 2 });

const RIGHT = { text: 'Đúng rồi bạn ơi!', icon: Images.icon1_head, bgType: 1 };
const CLOSE = comfort('Gần đúng rồi', Images.icon10_head);
const FAR = [
  comfort('Có vẻ chưa đúng', Images.icon8_head),
  comfort('Thử lại nữa nhé', Images.icon2_head),
];
const STILL_FAR = comfort('Thử lại sau bạn nhé', Images.icon2_head);

/** The score of a take, in percent. */
export const scoreOf = ({ total_score = 0 }: SpeechCheckResult) => Math.round(total_score * 100);

export const isRight = (score: number) => score >= PASS_SCORE;

/** The comment on a take of a phrase, and whether this take opens the way on. `tryNumber` counts from 1. */
export function verdictOn(score: number, tryNumber: number) {
  if (isRight(score)) return { bubble: RIGHT, opensWay: true };
  if (score >= NEAR) return { bubble: CLOSE, opensWay: tryNumber === 2 };
  return { bubble: FAR[tryNumber - 1] ?? STILL_FAR, opensWay: tryNumber > FAR.length };
}

/** Whether any of the takes has opened the way on. Once open, it stays open. */
export const mayGoOn = (takes: readonly SpeechCheckResult[]) =>
  takes.some((take, index) => verdictOn(scoreOf(take), index + 1).opensWay);
