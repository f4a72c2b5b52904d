import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';

/** Tells the server that the learner has pressed a button to speak. The server counts these presses. */
export const countSpeak = () =>
  void api.put('/retention/speak', { ...device(), app_v: appVersion }).catch(() => {});
