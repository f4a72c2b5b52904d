import { currentSession, isSessionOver } from './http/session';
import { navigationRef } from './navigation';

const frontKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);

/**
 * For a way on that has to wait for something: `const isStillHere = markFront()`. It holds while the
 * same learner sees the same screen, so that a late answer moves nobody who has gone elsewhere.
 */
export function markFront() {
  const key = frontKey();
  const session = currentSession();
  return () => frontKey() === key && !isSessionOver(session);
}
