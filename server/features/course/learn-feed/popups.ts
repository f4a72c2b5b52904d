import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';

declare module '../../../core/learner' {
  interface Learner {
    /** Types of popups that don't come again, because the learner has seen them or turned them off. */
    donePopups?: string[];
    /** When the learner last saw a popup or a campaign. */
    greetedAt?: number;
  }
}

export function endPopup({ learner }: Call, type: string) {
  learner.donePopups = [...new Set([...(learner.donePopups ?? []), type])];
}

/**
 * After a popup or a campaign, no other popup comes for this long, in milliseconds, unless the app is
 * started again.
 */
const TIME_BETWEEN = 60_000;

export const isGreeted = ({ greetedAt = 0 }: Learner) => Date.now() - greetedAt < TIME_BETWEEN;

export function noteGreeting(learner: Learner) {
  learner.greetedAt = Date.now();
}

/**
 * Lets the next popup come at once. Called after a test, so that the popup for an earned certificate isn't
 * delayed.
 */
export function forgetGreeting(learner: Learner) {
  learner.greetedAt = undefined;
}
