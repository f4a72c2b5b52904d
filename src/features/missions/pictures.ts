import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_my_learn: require('#/assets/images/league/img_my_learn.png'),
});
