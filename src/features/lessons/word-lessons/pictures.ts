import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  conversation_img: require('#/assets/images/word-lessons/conversation_img.png'),
});
