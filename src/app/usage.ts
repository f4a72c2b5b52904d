import { updateShowIconNoti } from '#/features/account/accounts/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { getCurrentRoute } from '#/services/navigation';
import { request } from '#/store/request';
import { store } from '#/store/store';
import { localTime } from '#/utils/times';

/** How often the app reports to the server that it is in use, in milliseconds. */
const USAGE_PING = 10_000;

/** `timeStart` is a local time, such as "2026-03-04 09:00:00". */
interface Usage {
  timeStart?: string;
  screen?: string;
}

/**
 * Reports that the app has been in use. By default, the report is about the time since the last ping, and
 * about the current screen.
 */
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
  keep(reply) {
    const isShowIconNoti = reply?.is_show_nudge_in_app_signal;
    if (isShowIconNoti) store.dispatch(updateShowIconNoti({ data: { isShowIconNoti } }));
  },
});

/** Starts the regular reports that the app is in use. Nothing is sent while the learner is a guest. */
export function startUsagePing() {
  const timer = setInterval(() => {
    if (GlobalVariable.accessToken) store.dispatch(usingApp({}));
  }, USAGE_PING);
  return () => clearInterval(timer);
}
