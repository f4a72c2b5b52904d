/*
 * Puts two bundled header images into a table that screens import as `Pictures`.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_header_register: require('#/assets/images/accounts/img_header_register.png'),
  img_header_register_v2: require('#/assets/images/accounts/img_header_register_v2.png'),
});
