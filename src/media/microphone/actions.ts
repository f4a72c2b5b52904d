/*
 * Actions that carry the microphone permission's status, and that tell when the app stops being
 * active.
 */
import { createAction } from '@reduxjs/toolkit';

import type { PermissionStatus } from '#/platform/microphone/mic-permission';

export const onUpdateStatusPermissionMic = createAction<{
  data: { permissionStatusMic: PermissionStatus };
}>('UPDATE_STATUS_PERMISSION_MIC');
export const onAppNotActive = createAction('APP_NOT_ACTIVE');
