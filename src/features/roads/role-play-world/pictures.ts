import { pictureTable } from '#/assets/picture-table';

/** Stand in for a person and for a thing whose drawing can't be shown. */
export const Pictures = pictureTable({
  img_person: require('#/assets/images/role-play-world/img_person.png'),
  img_thing: require('#/assets/images/role-play-world/img_thing.png'),
});
