/*
 * Holds the picture that stands in for the character's figure.
 */
import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  img_person: require('#/assets/images/role-play-world/img_person.png'),
});
