import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_starting_achievement: require('#/assets/images/onboarding/img_starting_achievement.png'),
  img_starting_no1store: require('#/assets/images/onboarding/img_starting_no1store.png'),
  img_starting_logo: require('#/assets/images/onboarding/img_starting_logo.png'),
  img_bg_splash: require('#/assets/images/onboarding/img_bg_splash.png'),
  img_circle_progress: require('#/assets/images/onboarding/img_circle_progress.png'),
  img_gift: require('#/assets/images/onboarding/img_gift.png'),
  img_register: require('#/assets/images/onboarding/img_register.png'),
  img_interest_words: require('#/assets/images/interests/img_interest_words.png'),
  img_interest_sounds: require('#/assets/images/interests/img_interest_sounds.png'),
  img_interest_listening: require('#/assets/images/interests/img_interest_listening.png'),
  img_interest_sentences: require('#/assets/images/interests/img_interest_sentences.png'),
});
