import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';

import { showError } from './toast-facade';

/**
 * Shows the learner why something that they pressed for has failed: the server's message or, if there is
 * none, whether the connection or the app is at fault. Shows nothing after a sign-out, which the learner
 * already knows about.
 */
export function showFailure(failure: Failure) {
  if (!isSignedOut(failure)) showError({ title: failure.message });
}
