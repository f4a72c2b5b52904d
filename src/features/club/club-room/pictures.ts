import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_room_bulbs: require('#/assets/images/common/img_room_bulbs.png'),
  img_room_host: require('#/assets/images/common/img_room_host.png'),
  img_room_hills: require('#/assets/images/common/img_room_hills.png'),
});
