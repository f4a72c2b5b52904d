import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_avatar: require('#/assets/images/league/img_bg_avatar.png'),
  point: require('#/assets/images/league/point.png'),
  img_sum_points: require('#/assets/images/league/img_sum_points.png'),
  img_points_won: require('#/assets/images/league/img_points_won.png'),
  img_points_practice: require('#/assets/images/league/img_points_practice.png'),
  share_top: require('#/assets/images/league/share_top.png'),
  rank_current: require('#/assets/images/league/rank_current.png'),
  un_rank: require('#/assets/images/league/un_rank.png'),
  background_header: require('#/assets/images/league/background_header.png'),
  ranked_first: require('#/assets/images/league/ranked_first.png'),
  ranked_second: require('#/assets/images/league/ranked_second.png'),
  ranked_third: require('#/assets/images/league/ranked_third.png'),
  share_bg: require('#/assets/images/league/share_bg.png'),
  img_cup_learnfeed: require('#/assets/images/learn-feed/img_cup_learnfeed.png'),
  img_bell: require('#/assets/images/notifications/img_bell.png'),
  circle_bg: require('#/assets/images/league/circle_bg.png'),
});
