import type { Failure } from './types';

/**
 * Stands for the current sign-in: a new object after each sign-out, and null while a sign-out is in
 * progress.
 */
let session: object | null = {};
let ending: Promise<void> | undefined;

export const currentSession = () => session;

/**
 * Whether the learner has signed out since a request was sent, so that its reply must be ignored. `asked` is
 * what `currentSession` returned when it was sent.
 */
export const isSessionOver = (asked: object | null) => asked === null || asked !== session;

/**
 * Runs the steps of a sign-out. The replies to all requests that were sent before its end are ignored. A
 * second sign-out joins the one that is in progress.
 */
export function endSession(steps: () => Promise<void>): Promise<void> {
  ending ??= (async () => {
    session = null;
    try {
      await steps();
    } finally {
      session = {};
      ending = undefined;
    }
  })();
  return ending;
}

/** Resolves when no sign-out is in progress. */
export const whenSessionSettled = () => (ending ?? Promise.resolve()).catch(() => {});

/**
 * Whether a request has failed because the session in which it was sent has ended, on the server or on this
 * device.
 */
export const isSignedOut = ({ status, problem }: Failure) =>
  Number(status) === 448 || Number(status) === 449 || problem === 'SESSION_ENDED';
