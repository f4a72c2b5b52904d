import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_share: require('#/assets/images/league/bg_share.png'),
  img_congratulations: require('#/assets/images/league/img_congratulations.png'),
  img_bg_avatar: require('#/assets/images/league/img_bg_avatar.png'),
  img_bg_level: require('#/assets/images/league/img_bg_level.png'),
  img_level_certificate: require('#/assets/images/tests/img_level_certificate.png'),
});
