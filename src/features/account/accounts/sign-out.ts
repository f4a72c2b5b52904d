import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { isSignedOut } from '#/services/http/session';
import { handleLogout } from '#/services/session';
import { updateStatusFirstLogin } from '#/store/flags';
import { request } from '#/store/request';
import { store } from '#/store/store';

/** Signs this device out on the server. */
const removeFcmToken = request('REMOVE_FCM_TOKEN', {
  send: (data: { device_token: string | null }) => api.authPostLearn('/usersv/api/v1/logout', data),
});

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
