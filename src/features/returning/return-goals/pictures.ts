/*
 * Holds the bell picture that the reminder screen shows.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bell: require('#/assets/images/notifications/img_bell.png'),
});
