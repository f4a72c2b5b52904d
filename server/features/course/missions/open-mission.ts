import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { accountNeeded, Refusal } from '../../../core/refusal';
import { findMission, type Level } from '../../../course/levels';

/** So far a guest can go. */
const LAST_FREE_LEVEL = 2;

export const needsAccount = ({ order }: Level) => order > LAST_FREE_LEVEL;

/** The mission that a lesson is asked for. Everything that hands out a lesson's content begins so. */
export function openMission({ learner }: Call, id: unknown) {
  const found = findMission(Number(id));
  if (!found) throw new Refusal(100, 'Không tìm thấy nhiệm vụ này.');
  if (needsAccount(found.level) && isGuest(learner)) throw accountNeeded();
  return found;
}
