/*
 * Gathers the pictures of the dubbing buttons in one table.
 */
import { pictureTable } from '#/assets/picture-table';

/**
 * Metro needs each path as a literal string inside `require`.
 */
export const Pictures = pictureTable({
  head_phone2: require('#/assets/images/dubbing/head_phone2.png'),
  next_step: require('#/assets/images/dubbing/next_step.png'),
  repeat: require('#/assets/images/dubbing/repeat.png'),
});
