import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  on_boading_avatar_skeleton: require('#/assets/images/learn-feed/on_boading_avatar_skeleton.png'),
  img_bg_item_learn: require('#/assets/images/learn-feed/img_bg_item_learn.png'),
  icon_9_full: require('#/assets/images/learn-feed/icon_9_full.png'),
  img_my_practice: require('#/assets/images/learn-feed/img_my_practice.png'),
  bg_onboard: require('#/assets/images/learn-feed/bg_onboard.png'),
  img_road_end: require('#/assets/images/learn-feed/img_road_end.png'),
  img_road_header: require('#/assets/images/learn-feed/img_road_header.png'),
  img_support_chat: require('#/assets/images/learn-feed/img_support_chat.png'),
  img_tooltip_practice: require('#/assets/images/learn-feed/img_tooltip_practice.png'),
  img_lesson_practice: require('#/assets/images/learn-feed/img_lesson_practice.png'),
  img_lesson_video: require('#/assets/images/learn-feed/img_lesson_video.png'),
  img_badge_situation: require('#/assets/images/learn-feed/img_badge_situation.png'),
});
