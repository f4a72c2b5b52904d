import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { currentSession, isSessionOver } from '#/services/http/session';
import { handleLogout } from '#/services/session';
import { ask } from '#/store/ask';
import { updateStatusFirstLogin } from '#/store/flags';
import { request } from '#/store/request';
import { sendUnsent } from '#/store/saves/sending';
import { store } from '#/store/store';

/** How long to wait for the server's reply, in milliseconds. */
const PATIENCE = 5000;

/** Signs this device out on the server. */
const removeFcmToken = request('REMOVE_FCM_TOKEN', {
  send: (data: { device_token: string | null }) => api.authPostLearn('/usersv/api/v1/logout', data),
});

async function leaveServer() {
  const patience = new Promise<false>((resolve) => setTimeout(() => resolve(false), PATIENCE));
  const leaving = ask(removeFcmToken, { device_token: GlobalVariable.fcmToken }).then(
    () => true,
    () => false,
  );
  return Promise.race([leaving, patience]);
}

/**
 * Signs the learner out: first on the server, and then on this device, whatever the server says. This can't
 * be cancelled, so the screen that offers it must block all other presses until the start screen shows.
 */
export async function signOut() {
  const session = currentSession();
  await sendUnsent();
  // The server may have ended the session meanwhile.
  const hasLeft = !isSessionOver(session) && (await leaveServer());
  if (isSessionOver(session)) return;
  void handleLogout();
  // This flag must be set after the sign-out has cleared the store, and before the start screen reads it.
  if (hasLeft) store.dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } }));
}
