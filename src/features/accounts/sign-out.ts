import { GlobalVariable } from '#/services/global-variable';
import { isSignedOut } from '#/services/http/session';
import { handleLogout } from '#/services/session';
import { store } from '#/store/store';

import { removeFcmToken } from './store/actions';

/** The learner signs out: on the server first, and on this device whatever the server says. */
export function signOut() {
  store.dispatch(
    removeFcmToken({
      data: { device_token: GlobalVariable.fcmToken },
      onSuccess: () => void handleLogout(),
      onFail: (failure) => {
        if (!isSignedOut(failure)) void handleLogout();
      },
    }),
  );
}
