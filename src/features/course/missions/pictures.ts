import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_header_to_pro: require('#/assets/images/league/img_header_to_pro.png'),
  img_bg_my_mission: require('#/assets/images/league/img_bg_my_mission.png'),
  img_my_mission: require('#/assets/images/league/img_my_mission.png'),
  img_point_user: require('#/assets/images/league/img_point_user.png'),
  point: require('#/assets/images/league/point.png'),
  img_my_learn: require('#/assets/images/league/img_my_learn.png'),
});
