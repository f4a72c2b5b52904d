import { settings } from '#/constants/settings';
import { GlobalVariable } from '#/services/global-variable';
import { store } from '#/store/store';

import type { ClubLaunchParams } from './route-params';

/** What the speaking club wants to know when it opens. */
export function clubLaunchParams(): ClubLaunchParams {
  const { id, email, avatar, phone, username } = store.getState().user.profile;
  return {
    appFrom: 'KIVO',
    userInfoFromApp: { id, email, avatar, phone, name: username },
    app_v: GlobalVariable.appVersion,
    env: settings.ENV,
  };
}
