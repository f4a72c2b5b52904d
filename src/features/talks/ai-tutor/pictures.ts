/*
 * Gathers the tutor's pictures in one table. Each path is written out in full because React
 * Native's bundler resolves `require` while bundling and can't follow a computed path.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  circle_bg: require('#/assets/images/league/circle_bg.png'),
  img_points_won: require('#/assets/images/league/img_points_won.png'),
  img_bg_item_quibo_world: require('#/assets/images/ai-tutor/img_bg_item_quibo_world.png'),
  img_bg_letgo: require('#/assets/images/ai-tutor/img_bg_letgo.png'),
  img_bg_item_quibo_2: require('#/assets/images/ai-tutor/img_bg_item_quibo_2.png'),
  img_own_situation: require('#/assets/images/ai-tutor/img_own_situation.png'),
});
