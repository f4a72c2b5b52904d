import { sendUnsent } from '#/components/saves/unsent';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { currentSession, isSessionOver } from '#/services/http/session';
import { handleLogout } from '#/services/session';
import { ask } from '#/store/ask';
import { updateStatusFirstLogin } from '#/store/flags';
import { request } from '#/store/request';
import { store } from '#/store/store';

/** Milliseconds for which the server's answer is waited for. */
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
 * The learner signs out: on the server first, and on this device whatever the server says. It can't be
 * called off: who offers it keeps its screen shut until the start screen shows.
 */
export async function signOut() {
  const session = currentSession();
  await sendUnsent();
  // Meanwhile, the server may have ended the sign-in by itself.
  const hasLeft = !isSessionOver(session) && (await leaveServer());
  if (isSessionOver(session)) return;
  void handleLogout();
  // The store has been emptied by now, and the start screen isn't there yet.
  if (hasLeft) store.dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } }));
}
