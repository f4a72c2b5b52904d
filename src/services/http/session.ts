import type { Failure } from './types';

/**
 * Stands for one learner's time at this device: a new object after each sign-in and each sign-out, and null
 * while a sign-out is in progress.
 */
let session: object | null = {};
let ending: Promise<void> | undefined;

export const currentSession = () => session;

/**
 * Whether somebody has signed in or out since `currentSession` returned `earlier`. What was asked for then is
 * about another learner, so replies to it are ignored, and whatever waits to open is dropped.
 */
export const isSessionOver = (earlier: object | null) => earlier === null || earlier !== session;

/** Call this when somebody has signed in. A sign-out that is in progress goes on, and ends as usual. */
export function beginSession() {
  if (session) session = {};
}

/**
 * Runs the steps of a sign-out. The replies to all requests that were sent before its end are ignored, except
 * those to saves. A second sign-out joins the one that is in progress.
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
