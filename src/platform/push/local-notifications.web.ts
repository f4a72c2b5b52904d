import type * as phone from './local-notifications';

const nothing = async () => {};

/** The functions in this file do nothing: the app shows no notifications in browsers. */
export const openNotificationChannel: typeof phone.openNotificationChannel = nothing;
export const showNotification: typeof phone.showNotification = nothing;
export const cancelAllLocalNotifications: typeof phone.cancelAllLocalNotifications = nothing;
export const removeDeliveredNotificationByID: typeof phone.removeDeliveredNotificationByID =
  nothing;
