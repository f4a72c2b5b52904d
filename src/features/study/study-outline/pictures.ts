/*
 * Gathers the images of the outline and summary in one table, under their file names.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_outline: require('#/assets/images/outline/bg_outline.png'),
  bg_summary: require('#/assets/images/outline/bg_summary.png'),
  img_summary_cheer: require('#/assets/images/outline/img_summary_cheer.png'),
});
