import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_card_finish_over_voice: require('#/assets/images/dubbing/img_card_finish_over_voice.png'),
});
