import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_item_learn: require('#/assets/images/learn-feed/img_bg_item_learn.png'),
});
