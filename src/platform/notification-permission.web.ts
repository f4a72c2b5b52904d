export const readNotificationPermission = async (): Promise<string> =>
  'Notification' in window ? Notification.permission : 'denied';
