import { STORAGE } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { getListTopics } from '#/features/account/notifications/requests';
import { enterApp } from '#/features/account/way-in/enter-app';
import { saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { monitoring } from '#/services/monitoring';
import type { RequestPayload } from '#/store/answer';
import { store } from '#/store/store';

import { readRefusal } from './logic/login-refusal';
import { login, type SignIn, type SignInReply } from './requests/signing-in';

/** The name of the action in monitoring that measures how long a sign-in takes. */
const PRESS_LOGIN = 'press_login';
const service = DD_RUM_SERVICE.AUTH;

const reportFailure = (detail: string, more?: object) =>
  monitoring.addError(`${SCREEN_NAME.LOGIN_SCREEN}_${detail}`, {
    source: 'network',
    detail,
    service,
    ...more,
  });

async function goOn() {
  store.dispatch(getListTopics({ data: {} }));
  if (GlobalVariable.fcmToken) await saveToStorage(STORAGE.hasFcmToken, JSON.stringify('yes'));
  monitoring.stopAction(PRESS_LOGIN, { service });
  if (await enterApp()) monitoring.addAction('get_level_sucess', { service });
  else reportFailure('get_level_fail');
}

/**
 * Signs the learner in and leads into the app, even if the form has closed. `onSuccess` is called when the
 * next screen shows or is waiting to open.
 */
export function signIn({ onSuccess, onFail, ...request }: RequestPayload<SignIn, SignInReply>) {
  monitoring.startAction(PRESS_LOGIN, { service });
  return login({
    ...request,
    onSuccess: (reply) => void goOn().then(() => onSuccess?.(reply)),
    onFail: (failure) => {
      monitoring.stopAction(PRESS_LOGIN, { service });
      reportFailure('login_fail', { message: readRefusal(failure).text });
      onFail?.(failure);
    },
  });
}
