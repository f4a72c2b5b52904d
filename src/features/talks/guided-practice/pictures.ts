import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_practice_intro: require('#/assets/images/guided-practice/img_practice_intro.png'),
  img_next_practice: require('#/assets/images/guided-practice/img_next_practice.png'),
});
