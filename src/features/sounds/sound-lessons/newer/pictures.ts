import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_outline_ipa: require('#/assets/images/pronunciation/img_outline_ipa.png'),
});
