import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_flight: require('#/assets/images/video-talk/img_flight.png'),
  img_start1: require('#/assets/images/common/img_start1.png'),
  img_start2: require('#/assets/images/common/img_start2.png'),
  img_start3: require('#/assets/images/common/img_start3.png'),
  bg_talk_end: require('#/assets/images/video-talk/bg_talk_end.png'),
  bg_talk_won: require('#/assets/images/video-talk/bg_talk_won.png'),
  img_garland: require('#/assets/images/video-talk/img_garland.png'),
  img_firework: require('#/assets/images/video-talk/img_firework.png'),
});
