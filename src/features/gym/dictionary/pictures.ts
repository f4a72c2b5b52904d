import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  empty: require('#/assets/images/dictionary/empty.png'),
});
