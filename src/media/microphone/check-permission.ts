import { micPermissionRef } from '#/components/overlay-refs';
import { osName } from '#/platform/device';
import type { Permission } from '#/platform/microphone/mic-permission';

/** Asks the system for a permission: true when it is granted. */
export async function requestPermission(permission: Permission, openSettingsWhenBlocked = true) {
  const status = await permission.request();
  if (status === 'blocked' && osName === 'android' && openSettingsWhenBlocked) {
    micPermissionRef.current?.onOpenSettings();
  }
  return status === 'granted';
}

/** True when the app may record; asks where that is still possible. */
export async function handleCheckPermission(
  permission: Permission,
  openSettingsWhenBlocked = true,
) {
  const status = await permission.read();
  if (status === 'granted') return true;
  if (status !== 'blocked') return requestPermission(permission, openSettingsWhenBlocked);
  if (openSettingsWhenBlocked) micPermissionRef.current?.onOpenSettings();
  return false;
}
