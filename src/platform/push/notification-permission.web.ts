import type { PermissionStatus } from '../microphone/mic-permission';

/** Browsers get no pushes, so there is nothing to allow. */
export const readNotificationPermission = async (): Promise<string> => 'unavailable';
export const requestNotificationPermission = async (): Promise<PermissionStatus> => 'unavailable';
