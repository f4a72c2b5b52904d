import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_splash: require('#/assets/images/onboarding/img_bg_splash.png'),
  img_reading: require('#/assets/images/onboarding-lesson/img_reading.png'),
  img_tip: require('#/assets/images/onboarding-lesson/img_tip.png'),
  img_watching: require('#/assets/images/onboarding-lesson/img_watching.png'),
});
