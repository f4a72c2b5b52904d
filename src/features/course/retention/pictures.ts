import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_sunrise: require('#/assets/images/learning-plans/img_sunrise.png'),
});
