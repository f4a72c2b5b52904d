import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_header_to_pro: require('#/assets/images/league/img_header_to_pro.png'),
  img_my_learn: require('#/assets/images/league/img_my_learn.png'),
});
