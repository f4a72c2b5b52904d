import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_linear: require('#/assets/images/study-lessons/bg_linear.png'),
});
