import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_score_large: require('#/assets/images/dubbing/img_score_large.png'),
});
