/*
 * Collects the pictures of the road lists, with literal `require` paths because Metro resolves
 * them while bundling.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_item_learn: require('#/assets/images/learn-feed/img_bg_item_learn.png'),
  img_road_end: require('#/assets/images/learn-feed/img_road_end.png'),
  img_interest_words: require('#/assets/images/interests/img_interest_words.png'),
});
