import { PASS_SCORE } from '#/components/score/score-band';
import { praise, reaction } from '#/components/steps/reactions';
import type { SpeechCheckResult } from '#/media/speech/types';

/** The score, in percent, that divides poor takes from fair ones. */
const POOR = 30;

const PRAISE_TEXTS = [
  'Ái chà chà được quá',
  'Phát âm cũng khá chuẩn',
  'Chiến thần phát âm',
  'Cứ gọi là tốt',
];

/** A take's score as a whole percentage. */
export const percentOf = ({ total_score }: SpeechCheckResult) =>
  total_score === undefined ? undefined : Math.round(total_score * 100);

/** A short comment on a take's score, with a picture of a matching face. */
export function verdict(percent: number | undefined, isFirst: boolean) {
  if (percent !== undefined && percent <= POOR) {
    return reaction(isFirst ? 'Không sao, thử lại nào' : 'Không ổn rồi', 'give_up');
  }
  if (percent !== undefined && percent >= PASS_SCORE) return praise(PRAISE_TEXTS);
  return reaction(isFirst ? 'Cố đạt 75 điểm nhé' : 'Cố thêm tí nữa nha', 'try_again');
}

/** The progress at which the learner may go on to the next word. It takes one good take or two fair ones. */
export const READY = 2;

export function progressAfter(progress: number, percent = 0) {
  if (percent >= PASS_SCORE) return READY;
  return percent >= POOR ? Math.min(progress + 1, READY) : progress;
}
