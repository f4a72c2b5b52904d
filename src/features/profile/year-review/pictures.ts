import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  bg_review: require('#/assets/images/year-review/bg_review.png'),
  sun_rays: require('#/assets/images/year-review/sun_rays.png'),
  header: require('#/assets/images/year-review/header.png'),
  sky: require('#/assets/images/year-review/sky.png'),
  shadow: require('#/assets/images/year-review/shadow.png'),
  card: require('#/assets/images/year-review/card.png'),
  bg_summary: require('#/assets/images/year-review/bg_summary.png'),
  dragon: require('#/assets/images/year-review/dragon.png'),
  ornament: require('#/assets/images/year-review/ornament.png'),
  bg_banner: require('#/assets/images/year-review/bg_banner.png'),
  banner: require('#/assets/images/year-review/banner.png'),
  bg_intro: require('#/assets/images/year-review/bg_intro.png'),
  intro: require('#/assets/images/year-review/intro.png'),
});
