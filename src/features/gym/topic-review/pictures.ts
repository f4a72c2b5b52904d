import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_plus: require('#/assets/images/learn-feed-results/img_plus.png'),
});
