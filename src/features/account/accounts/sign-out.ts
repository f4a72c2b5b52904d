import { GlobalVariable } from '#/services/global-variable';
import { isSignedOut } from '#/services/http/session';
import { handleLogout } from '#/services/session';
import { updateStatusFirstLogin } from '#/store/flags';
import { store } from '#/store/store';

import { removeFcmToken } from './requests/push';

/**
 * The learner signs out: on the server first, and on this device whatever the server says. `onEnd`
 * runs when the server has answered.
 */
export function signOut(onEnd?: () => void) {
  store.dispatch(
    removeFcmToken({
      data: { device_token: GlobalVariable.fcmToken },
      onSuccess() {
        onEnd?.();
        void handleLogout();
        // The store has been emptied by now, and the start screen isn't there yet.
        store.dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } }));
      },
      onFail(failure) {
        onEnd?.();
        if (!isSignedOut(failure)) void handleLogout();
      },
    }),
  );
}
