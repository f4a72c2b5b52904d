import type { Learner } from '../../../core/learner';

declare module '../../../core/learner' {
  interface Learner {
    /** When they signed in last. */
    signedInAt?: number;
  }
}

/** Milliseconds in which whoever has signed in looks around: nothing opens by itself. */
const TIME_TO_ARRIVE = 60_000;

export const isArriving = ({ signedInAt = 0 }: Learner) => Date.now() - signedInAt < TIME_TO_ARRIVE;
