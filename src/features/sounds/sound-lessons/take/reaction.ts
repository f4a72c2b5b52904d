import { PASS_SCORE } from '#/components/score/score-band';
import { giveUp, praise, tryAgain } from '#/components/steps/reactions';
import { SPOKEN_PRAISE } from '#/features/lessons/word-lessons/steps/speak/tries';

/**
 * A take with this score or less gets the reaction for the worst results. In some steps, the learner needs
 * at least this score to continue.
 */
export const LOW_SCORE = 30;

/**
 * Returns the reaction to a take. It is gentler for early takes. A take without a score gets the same
 * reaction as a mediocre one.
 */
export function soundReaction(score: number | undefined, isEarly: boolean) {
  if (score !== undefined && score >= PASS_SCORE) return praise(SPOKEN_PRAISE);
  if (score !== undefined && score <= LOW_SCORE) {
    return giveUp(isEarly ? 'Không sao, thử lại nào' : 'Không ổn rồi');
  }
  return tryAgain(isEarly ? 'Cố đạt 75 điểm nhé' : 'Cố thêm tí nữa nha');
}
