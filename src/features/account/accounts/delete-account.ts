import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import { ask } from '#/store/ask';

import { deleteUser } from './requests/profile';
import { signOut } from './sign-out';

/**
 * Has the account deleted, and signs the learner out once the server has agreed. This belongs to no
 * screen: an account that is marked must not stay signed in.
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
