import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { accountNeeded, Refusal } from '../../../core/refusal';
import { findMission, type Level } from '../../../course/levels';

/** The last level that guests can open, by its place on the vocabulary road. */
const LAST_FREE_LEVEL = 2;

export const needsAccount = ({ order }: Level) => order > LAST_FREE_LEVEL;

/**
 * Finds a mission of the vocabulary road, and refuses guests who need an account for it. Every route that
 * sends the content of such a mission must call this first.
 */
export function openMission({ learner }: Call, id: unknown) {
  const found = findMission(Number(id));
  if (!found) throw new Refusal(100, 'Không tìm thấy nhiệm vụ này.');
  if (needsAccount(found.level) && isGuest(learner)) throw accountNeeded();
  return found;
}
