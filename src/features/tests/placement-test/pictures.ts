import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_test: require('#/assets/images/tests/bg_test.png'),
});
