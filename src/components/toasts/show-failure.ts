import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';

import { showError } from './toast-facade';

/**
 * The `onFail` of a request that the learner has pressed for. Shows the server's message or, if there is
 * none, whether the connection or the app is at fault. After a sign-out it shows nothing, because the
 * sign-out has a message of its own.
 */
export function showFailure(failure: Failure) {
  if (!isSignedOut(failure)) showError({ title: failure.message });
}
