import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_outline: require('#/assets/images/outline/bg_outline.png'),
  bg_talk_end: require('#/assets/images/video-talk/bg_talk_end.png'),
  img_points_won: require('#/assets/images/league/img_points_won.png'),
});
