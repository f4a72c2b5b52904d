import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_bg_splash: require('#/assets/images/onboarding/img_bg_splash.png'),
});
