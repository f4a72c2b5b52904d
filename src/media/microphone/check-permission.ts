import { micPermissionRef } from '#/components/overlay-refs';
import { osName } from '#/platform/device';
import type { Permission } from '#/platform/microphone/mic-permission';

import { tellMicFailure, tellNoMicrophone } from './failure';
import { noteTake } from './unheard';

/**
 * Asks the system for a permission and returns whether it was granted. Turn `openSettingsWhenBlocked` off
 * when asking before the learner has pressed anything, so that a refusal shows them nothing.
 * @public
 */
export async function requestPermission(permission: Permission, openSettingsWhenBlocked = true) {
  const status = await permission.request();
  if (status === 'granted' || !openSettingsWhenBlocked) return status === 'granted';
  if (status === 'unavailable') tellNoMicrophone();
  else noteTake(false);
  if (status === 'blocked' && osName === 'android') micPermissionRef.current?.onOpenSettings();
  return false;
}

async function checkPermission(permission: Permission, openSettingsWhenBlocked: boolean) {
  const status = await permission.read();
  if (status === 'granted') return true;
  if (status !== 'blocked') return requestPermission(permission, openSettingsWhenBlocked);
  if (openSettingsWhenBlocked) micPermissionRef.current?.onOpenSettings();
  return false;
}

/**
 * Returns whether the app may record. Asks for the permission if the system still allows asking. An error is
 * shown to the learner, or rejects the promise if `openSettingsWhenBlocked` is off.
 */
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
