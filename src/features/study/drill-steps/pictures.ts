/*
 * Holds the bundled pictures of the drill steps, such as the sheet's fallback avatar.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  home_outline_avatar_modal_suggest: require('#/assets/images/study-lessons/home_outline_avatar_modal_suggest.png'),
});
