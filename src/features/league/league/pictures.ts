import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_avatar: require('#/assets/images/league/img_bg_avatar.png'),
  point: require('#/assets/images/league/point.png'),
  img_points_won: require('#/assets/images/league/img_points_won.png'),
  img_points_practice: require('#/assets/images/league/img_points_practice.png'),
  share_top: require('#/assets/images/league/share_top.png'),
});
