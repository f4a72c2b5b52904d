import { GlobalVariable } from './global-variable';
import { currentSession, isSessionOver } from './http/session';
import { navigationRef } from './navigation';

/** `const isSameLearner = markLearner()`: false once they have signed out, or a guest has signed in. */
export function markLearner() {
  const session = currentSession();
  const token = GlobalVariable.accessToken;
  return () => !isSessionOver(session) && GlobalVariable.accessToken === token;
}

const frontKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/**
 * For a way on that has to wait for something: `const isStillHere = markFront()`. It holds while the
 * same learner sees the same screen, so that a late answer moves nobody who has gone elsewhere.
 */
export function markFront() {
  const key = frontKey();
  const isSameLearner = markLearner();
  return () => frontKey() === key && isSameLearner();
}

/**
 * The same for what a press has asked for: whoever has been elsewhere since has chosen anew, also when they are
 * back. From a component within a screen, ask through `useOpening`.
 */
export function markVisit() {
  const isStillHere = markFront();
  let hasLeft = false;
  const stopWatching = navigationRef.addListener('state', () => {
    if (isStillHere()) return;
    hasLeft = true;
    stopWatching();
  });
  return () => !hasLeft && isStillHere();
}
