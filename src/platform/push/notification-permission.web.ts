import type { PermissionStatus } from '../microphone/mic-permission';

/** Browsers get no pushes, so there is nothing to allow. */
export const readNotificationPermission = async (): Promise<PermissionStatus> => 'unavailable';
export const requestNotificationPermission = readNotificationPermission;
