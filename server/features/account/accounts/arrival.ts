import type { Learner } from '../../../core/learner';

declare module '../../../core/learner' {
  interface Learner {
    /** When the learner last signed in, in milliseconds since 1970. */
    signedInAt?: number;
  }
}

/**
 * How long learners can look around after they have signed in, in milliseconds. No popup opens in that time.
 */
const TIME_TO_ARRIVE = 60_000;

export const isArriving = ({ signedInAt = 0 }: Learner) => Date.now() - signedInAt < TIME_TO_ARRIVE;
