import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_left_arm: require('#/assets/images/learning-plans/img_left_arm.png'),
  img_right_arm: require('#/assets/images/learning-plans/img_right_arm.png'),
  img_left_arm_orange: require('#/assets/images/learning-plans/img_left_arm_orange.png'),
  img_pan: require('#/assets/images/learning-plans/img_pan.png'),
  img_well_done_face: require('#/assets/images/learning-plans/img_well_done_face.png'),
  img_unfinished_face: require('#/assets/images/learning-plans/img_unfinished_face.png'),
  img_finished_face: require('#/assets/images/learning-plans/img_finished_face.png'),
  ingredient_1: require('#/assets/images/learning-plans/ingredient_1.png'),
  ingredient_2: require('#/assets/images/learning-plans/ingredient_2.png'),
  ingredient_3: require('#/assets/images/learning-plans/ingredient_3.png'),
  ingredient_4: require('#/assets/images/learning-plans/ingredient_4.png'),
});
