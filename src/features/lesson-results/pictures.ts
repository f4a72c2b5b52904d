import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_welcome_2: require('#/assets/images/learn-feed-results/img_welcome_2.png'),
});
