import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';

declare module '../../../core/learner' {
  interface Learner {
    /** Popups that have had their one showing, or were turned off. */
    donePopups?: string[];
    /** When a popup or a campaign came last. */
    greetedAt?: number;
  }
}

export function endPopup({ learner }: Call, type: string) {
  learner.donePopups = [...new Set([...(learner.donePopups ?? []), type])];
}

/** Milliseconds after a popup in which only another start of the app brings the next one. */
const TIME_BETWEEN = 60_000;

export const isGreeted = ({ greetedAt = 0 }: Learner) => Date.now() - greetedAt < TIME_BETWEEN;

export function noteGreeting(learner: Learner) {
  learner.greetedAt = Date.now();
}

/** What the learner has just earned is told at once. */
export function forgetGreeting(learner: Learner) {
  learner.greetedAt = undefined;
}
