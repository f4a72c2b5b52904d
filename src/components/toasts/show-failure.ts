import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';

import { showError } from './toast-facade';

/**
 * The `onFail` of a request that the learner has pressed for: the server's reason, or else how the
 * connection is. A sign-out says itself what has happened.
 */
export function showFailure(failure: Failure) {
  if (!isSignedOut(failure)) showError({ title: failure.message });
}
