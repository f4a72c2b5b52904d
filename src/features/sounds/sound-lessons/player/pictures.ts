/*
 * Builds one table of three bundled images. Each path is a literal because Metro resolves
 * `require` when bundling.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_interest_listening: require('#/assets/images/interests/img_interest_listening.png'),
  img_interest_sounds: require('#/assets/images/interests/img_interest_sounds.png'),
  img_summary_cheer: require('#/assets/images/outline/img_summary_cheer.png'),
});
