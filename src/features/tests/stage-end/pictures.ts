/*
 * Collects the pictures for the end of a stage, with stage icons numbered from 0 to 5. Each path
 * is written out because Metro resolves `require` at build time and needs a literal string.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  completeCourse: require('#/assets/images/learn-feed-results/completeCourse.png'),
  ic_stage_0: require('#/assets/images/learn-feed-results/ic_stage_0.png'),
  ic_stage_1: require('#/assets/images/learn-feed-results/ic_stage_1.png'),
  ic_stage_2: require('#/assets/images/learn-feed-results/ic_stage_2.png'),
  ic_stage_3: require('#/assets/images/learn-feed-results/ic_stage_3.png'),
  ic_stage_4: require('#/assets/images/learn-feed-results/ic_stage_4.png'),
  ic_stage_5: require('#/assets/images/learn-feed-results/ic_stage_5.png'),
});
