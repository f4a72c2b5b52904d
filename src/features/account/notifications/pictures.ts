/*
 * Names the notification pictures, so that components such as `PopupNotification` can pass them as
 * sources.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_notification_sheet: require('#/assets/images/notifications/bg_notification_sheet.png'),
  img_header_notification: require('#/assets/images/notifications/img_header_notification.png'),
});
