/*
 * Fetches the learner's topics for the situation request.
 */
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';

import type { SituationResponse } from './actions';

export const studyEndPoints = {
  requestSituation(data: object) {
    const { deviceId: device_id, router_button_discovery } = GlobalVariable;
    // Cleared once it has been read, so that a later request doesn't send the same value again.
    GlobalVariable.router_button_discovery = null;
    return api.get<SituationResponse>('communicate/topics', {
      ...data,
      device_id,
      router_button_discovery,
    });
  },
};
