import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_maps: require('#/assets/images/stage-map/bg_maps.png'),
  ic_stage_0: require('#/assets/images/learn-feed-results/ic_stage_0.png'),
  ic_stage_0_active: require('#/assets/images/stage-map/ic_stage_0_active.png'),
  ic_stage_1: require('#/assets/images/learn-feed-results/ic_stage_1.png'),
  ic_stage_1_active: require('#/assets/images/stage-map/ic_stage_1_active.png'),
  ic_stage_1_inactive: require('#/assets/images/stage-map/ic_stage_1_inactive.png'),
  ic_stage_2: require('#/assets/images/learn-feed-results/ic_stage_2.png'),
  ic_stage_2_active: require('#/assets/images/stage-map/ic_stage_2_active.png'),
  ic_stage_2_inactive: require('#/assets/images/stage-map/ic_stage_2_inactive.png'),
  ic_stage_3: require('#/assets/images/learn-feed-results/ic_stage_3.png'),
  ic_stage_3_active: require('#/assets/images/stage-map/ic_stage_3_active.png'),
  ic_stage_3_inactive: require('#/assets/images/stage-map/ic_stage_3_inactive.png'),
  ic_stage_4: require('#/assets/images/learn-feed-results/ic_stage_4.png'),
  ic_stage_4_active: require('#/assets/images/stage-map/ic_stage_4_active.png'),
  ic_stage_4_inactive: require('#/assets/images/stage-map/ic_stage_4_inactive.png'),
  ic_stage_5: require('#/assets/images/learn-feed-results/ic_stage_5.png'),
  ic_stage_5_active: require('#/assets/images/stage-map/ic_stage_5_active.png'),
  ic_stage_5_inactive: require('#/assets/images/stage-map/ic_stage_5_inactive.png'),
});
