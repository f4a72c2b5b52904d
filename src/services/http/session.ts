import type { Failure } from './types';

/** Marks the requests of one sign-in; null while a sign-out is under way. */
let session: object | null = {};
let ending: Promise<void> | undefined;

export const currentSession = () => session;

/** The answer to a request from before a sign-out, or from the middle of one, is nobody's. */
export const isSessionOver = (asked: object | null) => asked === null || asked !== session;

/**
 * Runs the steps of a sign-out. From its start on, every request on its way is void, and so are
 * those that are sent before it is done. A second sign-out joins the one that is under way.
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

/** Completes when no sign-out is under way. */
export const whenSessionSettled = () => (ending ?? Promise.resolve()).catch(() => {});

/** The server has ended the sign-in, or the learner has signed out since the request went out. */
export const isSignedOut = ({ status, problem }: Failure) =>
  Number(status) === 448 || Number(status) === 449 || problem === 'SESSION_ENDED';
