import type { ImageSourcePropType } from 'react-native';

const pictures = {
  img_success: require('./images/accounts/img_success.png'),
  bg_finish: require('./images/common/bg_finish.png'),
  img_welcome: require('./images/common/img_welcome.png'),
  loading_bg: require('./images/common/loading_bg.png'),
  icon10_head: require('./images/feedback/icon10_head.png'),
  icon1_head: require('./images/feedback/icon1_head.png'),
  icon2_head: require('./images/feedback/icon2_head.png'),
  icon7_head: require('./images/feedback/icon7_head.png'),
  icon8_head: require('./images/feedback/icon8_head.png'),
  icon9_head: require('./images/feedback/icon9_head.png'),
  img_words_learned: require('./images/league/img_words_learned.png'),
  img_crown: require('./images/learn-feed/img_crown.png'),
  img_transition: require('./images/learn-feed/img_transition.png'),
  gift: require('./images/onboarding/gift.png'),
  img_logo_on_light: require('./images/onboarding/img_logo_on_light.png'),
  img_empty: require('./images/personal-lesson-sets/img_empty.png'),
  back: require('./images/players/back.png'),
  next: require('./images/players/next.png'),
  pause: require('./images/players/pause.png'),
  play: require('./images/players/play.png'),
  failure: require('./images/reactions/failure.png'),
  give_up: require('./images/reactions/give_up.png'),
  praise_1: require('./images/reactions/praise_1.png'),
  praise_2: require('./images/reactions/praise_2.png'),
  praise_3: require('./images/reactions/praise_3.png'),
  praise_4: require('./images/reactions/praise_4.png'),
  reminder: require('./images/reactions/reminder.png'),
  try_again: require('./images/reactions/try_again.png'),
  img_lumora: require('./images/stage-map/img_lumora.png'),
  avatar_default: require('./images/study-lessons/avatar_default.png'),
  popup_face_1: require('./images/study-lessons/popup_face_1.png'),
  popup_face_2: require('./images/study-lessons/popup_face_2.png'),
  popup_face_3: require('./images/study-lessons/popup_face_3.png'),
};

/**
 * The pictures that widgets or several features show. The scripts in `art/` draw all of them. This table
 * loads when the app starts, so a picture that only one feature shows belongs in that feature's
 * `pictures.ts`.
 */
export const Images: Readonly<Record<keyof typeof pictures, ImageSourcePropType>> & {
  /** Any other name, such as one that is built from a number, may have no picture. */
  readonly [name: string]: ImageSourcePropType | undefined;
} = pictures;
