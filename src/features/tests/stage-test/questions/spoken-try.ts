import type { SpeechCheckResult } from '#/media/speech/types';

import type { SpokenTry } from '../records';

export const MOST_TRIES = 3;
/** The score that the best take must exceed to count as right. */
const PASS_MARK = 51;

export const NO_TRY: SpokenTry = {
  dataRecord: null,
  myAudio: null,
  countRecord: 0,
  isRecording: false,
  isLoading: false,
};

/** Counts a scored take, and keeps the best one. */
export function addTake(tries: SpokenTry, take: SpeechCheckResult): SpokenTry {
  const score = Math.round((take.total_score ?? 0) * 100);
  const best = tries.score ?? 0;
  const isBest = best === 0 || score > best;
  return {
    ...tries,
    ...(isBest && { score, dataRecord: take.result ?? null, myAudio: take.audio_url ?? null }),
    isNewDataLookup: true,
    countRecord: tries.countRecord + 1,
  };
}

export function triesLeft({ countRecord }: SpokenTry) {
  const left = MOST_TRIES - countRecord;
  if (left <= 0) return 'Bạn đã hết số lần thu âm';
  return `Bạn ${countRecord ? 'còn' : 'có'} ${left} lần thu âm`;
}

export const isSaidRight = ({ score = 0 }: SpokenTry) => score > PASS_MARK;
