import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_club: require('#/assets/images/common/img_bg_club.png'),
  img_club_guest_1: require('#/assets/images/common/img_club_guest_1.png'),
  img_club_guest_2: require('#/assets/images/common/img_club_guest_2.png'),
});
