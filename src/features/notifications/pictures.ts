/*
 * Gives the bundled header picture a name to import it by.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_header_notification: require('#/assets/images/notifications/img_header_notification.png'),
});
