import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';

/** Tells the server that the learner speaks, which keeps their daily streak. */
export const countSpeak = () =>
  void api.put('/retention/speak', { ...device(), app_v: appVersion }).catch(() => {});
