import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_a: require('#/assets/images/learn-feed/common/img_a.png'),
  img_b: require('#/assets/images/learn-feed/common/img_b.png'),
  img_i: require('#/assets/images/learn-feed/common/img_i.png'),
  img_o: require('#/assets/images/learn-feed/common/img_o.png'),
  img_p: require('#/assets/images/learn-feed/common/img_p.png'),
  img_v: require('#/assets/images/learn-feed/common/img_v.png'),
  img_welcome_2: require('#/assets/images/learn-feed-results/img_welcome_2.png'),
});
