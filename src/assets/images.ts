import type { ImageSourcePropType } from 'react-native';

const pictures = {
  // Start-up
  img_splash_screen: require('./images/start-up/img_splash_screen.png'),

  // Accounts
  img_header_register: require('./images/accounts/img_header_register.png'),
  img_header_register_v2: require('./images/accounts/img_header_register_v2.png'),
  img_success: require('./images/accounts/img_success.png'),

  // Learn feed
  vectorMission: require('./images/learn-feed/vectorMission.png'),
  img_cup_learnfeed: require('./images/learn-feed/img_cup_learnfeed.png'),
  on_boading_avatar_skeleton: require('./images/learn-feed/on_boading_avatar_skeleton.png'),
  img_blur_pro: require('./images/learn-feed/img_blur_pro.png'),
  img_open_pro: require('./images/learn-feed/img_open_pro.png'),
  img_bg_item_learn: require('./images/learn-feed/img_bg_item_learn.png'),
  icon_9_full: require('./images/learn-feed/icon_9_full.png'),
  img_my_practice: require('./images/learn-feed/img_my_practice.png'),
  bg_onboard: require('./images/learn-feed/bg_onboard.png'),
  img_crown: require('./images/learn-feed/img_crown.png'),
  img_gift_2024: require('./images/learn-feed/img_gift_2024.png'),

  // The two roads of the Learn tab
  practice_button: require('./images/learn-feed/practice_button.png'),
  img_transition: require('./images/learn-feed/img_transition.png'),
  img_road_end: require('./images/learn-feed/img_road_end.png'),
  img_road_header: require('./images/learn-feed/img_road_header.png'),
  img_support_chat: require('./images/learn-feed/img_support_chat.png'),
  img_tooltip_practice: require('./images/learn-feed/img_tooltip_practice.png'),
  img_lesson_practice: require('./images/learn-feed/img_lesson_practice.png'),
  img_lesson_video: require('./images/learn-feed/img_lesson_video.png'),
  img_badge_situation: require('./images/learn-feed/img_badge_situation.png'),
  img_review_mission: require('./images/learn-feed/img_review_mission.png'),
  img_level_open: require('./images/learn-feed/img_level_open.png'),
  img_level_locked: require('./images/learn-feed/img_level_locked.png'),

  // What Quibo makes of an answer
  praise_1: require('./images/reactions/praise_1.png'),
  praise_2: require('./images/reactions/praise_2.png'),
  praise_3: require('./images/reactions/praise_3.png'),
  praise_4: require('./images/reactions/praise_4.png'),
  try_again: require('./images/reactions/try_again.png'),
  give_up: require('./images/reactions/give_up.png'),
  failure: require('./images/reactions/failure.png'),
  reminder: require('./images/reactions/reminder.png'),

  // Word and phrase lessons
  conversation_img: require('./images/word-lessons/conversation_img.png'),

  // Study lessons and their steps
  avatar_default: require('./images/study-lessons/avatar_default.png'),
  bg_linear: require('./images/study-lessons/bg_linear.png'),
  home_outline_avatar_modal_suggest: require('./images/study-lessons/home_outline_avatar_modal_suggest.png'),
  popup_face_1: require('./images/study-lessons/popup_face_1.png'),
  popup_face_2: require('./images/study-lessons/popup_face_2.png'),
  popup_face_3: require('./images/study-lessons/popup_face_3.png'),

  // Audio and video players
  back: require('./images/players/back.png'),
  next: require('./images/players/next.png'),
  pause: require('./images/players/pause.png'),
  play: require('./images/players/play.png'),

  // Feedback popups and toasts of speaking results
  icon1_head: require('./images/feedback/icon1_head.png'),
  icon2_head: require('./images/feedback/icon2_head.png'),
  icon7_head: require('./images/feedback/icon7_head.png'),
  icon8_head: require('./images/feedback/icon8_head.png'),
  icon9_head: require('./images/feedback/icon9_head.png'),
  icon10_head: require('./images/feedback/icon10_head.png'),

  // AI tutor
  img_bg_item_quibo_2: require('./images/ai-tutor/img_bg_item_quibo_2.png'),
  img_bg_item_quibo_world: require('./images/ai-tutor/img_bg_item_quibo_world.png'),
  img_bg_letgo: require('./images/ai-tutor/img_bg_letgo.png'),

  // Onboarding and learning-path setup
  gift: require('./images/onboarding/gift.png'),
  img_register: require('./images/onboarding/img_register.png'),
  img_starting_achievement: require('./images/onboarding/img_starting_achievement.png'),
  img_starting_no1store: require('./images/onboarding/img_starting_no1store.png'),
  img_starting_logo: require('./images/onboarding/img_starting_logo.png'),
  img_logo_on_light: require('./images/onboarding/img_logo_on_light.png'),
  img_circle_progress: require('./images/onboarding/img_circle_progress.png'),
  img_bg_splash: require('./images/onboarding/img_bg_splash.png'),

  // Pronunciation course
  img_outline_ipa: require('./images/pronunciation/img_outline_ipa.png'),

  // Level tests and certificates
  bg_test: require('./images/tests/bg_test.png'),
  img_level_certificate: require('./images/tests/img_level_certificate.png'),

  // Chunking lessons and video conversations
  img_line_answer_wrap_up: require('./images/common/img_line_answer_wrap_up.png'),
  img_welcome: require('./images/common/img_welcome.png'),
  img_start1: require('./images/common/img_start1.png'),
  img_start2: require('./images/common/img_start2.png'),
  img_start3: require('./images/common/img_start3.png'),
  bg_finish: require('./images/common/bg_finish.png'),

  // Videos on their way to the device
  loading_bg: require('./images/common/loading_bg.png'),

  // Learn-feed results
  completeCourse: require('./images/learn-feed-results/completeCourse.png'),
  img_plus: require('./images/learn-feed-results/img_plus.png'),
  img_welcome_2: require('./images/learn-feed-results/img_welcome_2.png'),
  ic_stage_0: require('./images/learn-feed-results/ic_stage_0.png'),
  ic_stage_1: require('./images/learn-feed-results/ic_stage_1.png'),
  ic_stage_2: require('./images/learn-feed-results/ic_stage_2.png'),
  ic_stage_3: require('./images/learn-feed-results/ic_stage_3.png'),
  ic_stage_4: require('./images/learn-feed-results/ic_stage_4.png'),
  ic_stage_5: require('./images/learn-feed-results/ic_stage_5.png'),

  // Personal lesson sets
  img_empty: require('./images/personal-lesson-sets/img_empty.png'),

  // AI guided practice
  img_next_practice: require('./images/guided-practice/img_next_practice.png'),
  img_practice_intro: require('./images/guided-practice/img_practice_intro.png'),

  // Stage finish tests
  img_begin_test: require('./images/stage-tests/img_begin_test.png'),

  // Video library
  ic_back: require('./images/video-library/ic_back.png'),
  sound: require('./images/video-library/sound.png'),
  volume: require('./images/video-library/volume.png'),

  // Dubbing
  head_phone2: require('./images/dubbing/head_phone2.png'),
  next_step: require('./images/dubbing/next_step.png'),
  repeat: require('./images/dubbing/repeat.png'),
  info: require('./images/dubbing/info.png'),
  img_score_large: require('./images/dubbing/img_score_large.png'),
  img_card_finish_over_voice: require('./images/dubbing/img_card_finish_over_voice.png'),

  // Stage map, chat guide and onboarding-lesson steps
  bg_maps: require('./images/stage-map/bg_maps.png'),
  img_summary_learn: require('./images/stage-map/img_summary_learn.png'),
  img_satisfaction_survey: require('./images/stage-map/img_satisfaction_survey.png'),
  img_lumora: require('./images/stage-map/img_lumora.png'),
  ic_stage_0_active: require('./images/stage-map/ic_stage_0_active.png'),
  ic_stage_1_active: require('./images/stage-map/ic_stage_1_active.png'),
  ic_stage_1_inactive: require('./images/stage-map/ic_stage_1_inactive.png'),
  ic_stage_2_active: require('./images/stage-map/ic_stage_2_active.png'),
  ic_stage_2_inactive: require('./images/stage-map/ic_stage_2_inactive.png'),
  ic_stage_3_active: require('./images/stage-map/ic_stage_3_active.png'),
  ic_stage_3_inactive: require('./images/stage-map/ic_stage_3_inactive.png'),
  ic_stage_4_active: require('./images/stage-map/ic_stage_4_active.png'),
  ic_stage_4_inactive: require('./images/stage-map/ic_stage_4_inactive.png'),
  ic_stage_5_active: require('./images/stage-map/ic_stage_5_active.png'),
  ic_stage_5_inactive: require('./images/stage-map/ic_stage_5_inactive.png'),

  // Learning plans
  img_sunrise: require('./images/learning-plans/img_sunrise.png'),
  img_pan: require('./images/learning-plans/img_pan.png'),
  img_left_arm: require('./images/learning-plans/img_left_arm.png'),
  img_left_arm_orange: require('./images/learning-plans/img_left_arm_orange.png'),
  img_right_arm: require('./images/learning-plans/img_right_arm.png'),
  img_finished_face: require('./images/learning-plans/img_finished_face.png'),
  img_unfinished_face: require('./images/learning-plans/img_unfinished_face.png'),
  img_well_done_face: require('./images/learning-plans/img_well_done_face.png'),

  // Notifications
  img_header_notification: require('./images/notifications/img_header_notification.png'),

  // League, missions and events
  img_header_to_pro: require('./images/league/img_header_to_pro.png'),
  img_my_learn: require('./images/league/img_my_learn.png'),
  img_my_chest: require('./images/league/img_my_chest.png'),
  img_bg_my_mission: require('./images/league/img_bg_my_mission.png'),
  img_my_mission: require('./images/league/img_my_mission.png'),
  img_congratulations: require('./images/league/img_congratulations.png'),
  img_bg_avatar: require('./images/league/img_bg_avatar.png'),
  img_bg_level: require('./images/league/img_bg_level.png'),
  bg_share: require('./images/league/bg_share.png'),
  point: require('./images/league/point.png'),
  img_chest: require('./images/league/img_chest.png'),
  img_box_finish: require('./images/league/img_box_finish.png'),
  img_point_user: require('./images/league/img_point_user.png'),
  img_words_learned: require('./images/league/img_words_learned.png'),
  img_points_won: require('./images/league/img_points_won.png'),
  img_points_practice: require('./images/league/img_points_practice.png'),
  share_top: require('./images/league/share_top.png'),
  circle_bg: require('./images/league/circle_bg.png'),
};

/** The packaged pictures by name. They are drawn by `scripts/art`. */
export const Images: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> & {
  /** A name from elsewhere, such as one built from a number, may have no picture. */
  readonly [name: string]: ImageSourcePropType | undefined;
} = pictures;
