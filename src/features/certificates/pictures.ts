import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_share: require('#/assets/images/league/bg_share.png'),
});
