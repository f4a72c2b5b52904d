import type { PermissionStatus } from './mic-permission';

export const readNotificationPermission = async (): Promise<string> =>
  'Notification' in window ? Notification.permission : 'denied';

export async function requestNotificationPermission(): Promise<PermissionStatus> {
  if (!('Notification' in window)) return 'unavailable';
  if (Notification.permission === 'denied') return 'blocked';
  return (await Notification.requestPermission()) === 'granted' ? 'granted' : 'denied';
}
