/*
 * Gathers the server calls of the return flow. Each one sends the device id and the app version,
 * either alone or merged into the caller's data, so callers pass only what is specific to their
 * request.
 */
import { appVersion } from '#/platform/device';
import { GlobalVariable } from '#/services/global-variable';
import { api, apiKeepingNulls } from '#/services/http/client';

import type { ScreenInteraction } from './actions';
import type { SummaryEntry } from './summary';

const endPoints = {
  SUMMARY: 'retention/summary',
  SCREEN_INTERACTION: 'retention/screen_interaction',
  SCREEN_TRACKING: 'retention/tracking_screen',
  END_FLOW: 'retention/end_flow',
} as const;

/**
 * Being a function, it reads the device id at each call, not once when the module loads.
 */
const device = () => ({ device_id: GlobalVariable.deviceId, app_v: appVersion });

export const retentionEndPoints = {
  requestEndFlow: () => api.put(endPoints.END_FLOW, device()),

  /** Its screens post `tracking_data` back as it came. */
  getRetentionSummary: () =>
    apiKeepingNulls('tracking_data.*').get<{ screens?: SummaryEntry[] } | undefined>(
      endPoints.SUMMARY,
      device(),
    ),

  // The device fields are spread last, so they win over fields of the same name in the data.
  postScreenInteraction: (data: ScreenInteraction) =>
    api.post(endPoints.SCREEN_INTERACTION, { ...data, ...device() }),

  saveRetentionTracking: (record: object) =>
    api.post(endPoints.SCREEN_TRACKING, { ...record, ...device() }),
};
