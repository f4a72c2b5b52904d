import { put } from 'redux-saga/effects';

import { updateShowIconNoti } from '#/features/account/accounts/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { getCurrentRoute } from '#/services/navigation';
import { request } from '#/store/request';
import { store } from '#/store/store';
import { localTime } from '#/utils/times';

/** How often the server hears that the app is in use, in milliseconds. */
const USAGE_PING = 10_000;

/** Local times are written "YYYY-MM-DD HH:mm:ss". */
interface Usage {
  timeStart?: string;
  screen?: string;
}

/** Tells that the app has been in use: for the time since the last ping, on the route that shows. */
export const usingApp = request('USING_APP', {
  async send({ timeStart, screen = getCurrentRoute() }: Usage = {}) {
    if (!screen) throw new Error('No screen shows yet.');
    return api.authPut<{ is_show_nudge_in_app_signal?: boolean }>('/personal/using_app', {
      start_time: timeStart ?? localTime(new Date(Date.now() - USAGE_PING)),
      end_time: localTime(),
      screen_type: screen,
    });
  },
  replaces: 'none',
  *keep(reply) {
    const isShowIconNoti = reply?.is_show_nudge_in_app_signal;
    if (isShowIconNoti) yield put(updateShowIconNoti({ data: { isShowIconNoti } }));
  },
});

/** A guest's use is not counted: each tick looks who is learning. */
export function startUsagePing() {
  const timer = setInterval(() => {
    if (GlobalVariable.accessToken) store.dispatch(usingApp({}));
  }, USAGE_PING);
  return () => clearInterval(timer);
}
