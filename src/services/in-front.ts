import { currentSession, isSessionOver } from './http/session';
import { navigationRef } from './navigation';

/**
 * Remembers the current learner: `const isSameLearner = markLearner()`. `isSameLearner()` is false once
 * somebody has signed in or out.
 */
export function markLearner() {
  const session = currentSession();
  return () => !isSessionOver(session);
}

const frontKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/**
 * Remembers the current screen and learner: `const isStillHere = markFront()`. Check `isStillHere()` before
 * navigating after a wait, so that a late reply doesn't move a learner who has gone elsewhere.
 */
export function markFront() {
  const key = frontKey();
  const isSameLearner = markLearner();
  return () => frontKey() === key && isSameLearner();
}

/**
 * Like `markFront`, but once the learner has left the screen, the check stays false, even if they come back.
 * `useOpening` sends a request with this check built in.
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
