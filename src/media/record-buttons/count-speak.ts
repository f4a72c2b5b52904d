import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';

/** The learner speaks: that keeps the day's streak. */
export const countSpeak = () =>
  void api.put('/retention/speak', { ...device(), app_v: appVersion }).catch(() => {});
