import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import { ask } from '#/store/ask';

import { deleteUser } from './requests/profile';
import { signOut } from './sign-out';

/**
 * Has the server delete the account, and then signs the learner out, even if the screen has closed by then.
 * They must not stay signed in to a deleted account.
 */
export async function deleteAccount(onFail: () => void) {
  try {
    await ask(deleteUser, undefined);
  } catch (failure) {
    onFail();
    showFailure(failure as Failure);
    return;
  }
  await signOut();
}
