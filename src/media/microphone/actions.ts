import { createAction } from '@reduxjs/toolkit';

import { requestAction } from '#/store/requests';

/**
 * "denied": the system may still ask the learner. "blocked": only the settings can help.
 * "unavailable": there is no microphone.
 */
export type MicStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export const onCheckPermissionMic = createAction('CHECK_PERMISSION_MIC');
export const onRequestPermissionMic = requestAction('REQUEST_PERMISSION_MIC');
export const onUpdateStatusPermissionMic = createAction<{
  data: { permissionStatusMic: MicStatus };
}>('UPDATE_STATUS_PERMISSION_MIC');
export const onAppNotActive = createAction('APP_NOT_ACTIVE');
