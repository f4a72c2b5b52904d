import { micPermissionRef } from '#/components/overlay-refs';
import { osName } from '#/platform/device';
import type { Permission } from '#/platform/microphone/mic-permission';

import { tellMicFailure, tellNoMicrophone } from './failure';

/**
 * Asks the system for a permission: true when it is granted. A caller that asks ahead of any press
 * turns `openSettingsWhenBlocked` off, and the learner then hears of no refusal.
 */
export async function requestPermission(permission: Permission, openSettingsWhenBlocked = true) {
  const status = await permission.request();
  if (status === 'blocked' && osName === 'android' && openSettingsWhenBlocked) {
    micPermissionRef.current?.onOpenSettings();
  }
  if (status === 'unavailable' && openSettingsWhenBlocked) tellNoMicrophone();
  return status === 'granted';
}

async function checkPermission(permission: Permission, openSettingsWhenBlocked: boolean) {
  const status = await permission.read();
  if (status === 'granted') return true;
  if (status !== 'blocked') return requestPermission(permission, openSettingsWhenBlocked);
  if (openSettingsWhenBlocked) micPermissionRef.current?.onOpenSettings();
  return false;
}

/** True when the app may record; asks where that is still possible. Rejects only ahead of a press. */
export async function handleCheckPermission(
  permission: Permission,
  openSettingsWhenBlocked = true,
) {
  try {
    return await checkPermission(permission, openSettingsWhenBlocked);
  } catch (error) {
    if (!openSettingsWhenBlocked) throw error;
    tellMicFailure(error);
    return false;
  }
}
