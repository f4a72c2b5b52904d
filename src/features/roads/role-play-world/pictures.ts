import { pictureTable } from '#/assets/picture-table';

/** The pictures that replace drawings of people, things and quest markers if these can't be loaded. */
export const Pictures = pictureTable({
  img_person: require('#/assets/images/role-play-world/img_person.png'),
  img_thing: require('#/assets/images/role-play-world/img_thing.png'),
  img_quest: require('#/assets/images/role-play-world/img_quest.png'),
});
