import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_begin_test: require('#/assets/images/stage-tests/img_begin_test.png'),
  img_summary_cheer: require('#/assets/images/outline/img_summary_cheer.png'),
  score_badge_left: require('#/assets/images/stage-tests/score_badge_left.png'),
  score_badge_left_active: require('#/assets/images/stage-tests/score_badge_left_active.png'),
  score_badge_center: require('#/assets/images/stage-tests/score_badge_center.png'),
  score_badge_center_active: require('#/assets/images/stage-tests/score_badge_center_active.png'),
  score_badge_right: require('#/assets/images/stage-tests/score_badge_right.png'),
  score_badge_right_active: require('#/assets/images/stage-tests/score_badge_right_active.png'),
});
