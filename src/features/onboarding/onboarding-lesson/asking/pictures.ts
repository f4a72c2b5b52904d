import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_summary_learn: require('#/assets/images/stage-map/img_summary_learn.png'),
  img_satisfaction_survey: require('#/assets/images/stage-map/img_satisfaction_survey.png'),
});
