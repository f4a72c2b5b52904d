import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  congrat: require('#/assets/images/study-lessons/congrat.png'),
});
