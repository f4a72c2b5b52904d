/*
 * Builds the picture table of the survey, with one bundled image.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_survey: require('#/assets/images/feedback/img_survey.png'),
});
