import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_ruvi: require('#/assets/images/chat/img_ruvi.png'),
});
