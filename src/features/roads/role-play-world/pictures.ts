import { pictureTable } from '#/assets/picture-table';

/** Stand in for people, things and marks of quests whose drawings can't be shown. */
export const Pictures = pictureTable({
  img_person: require('#/assets/images/role-play-world/img_person.png'),
  img_thing: require('#/assets/images/role-play-world/img_thing.png'),
  img_quest: require('#/assets/images/role-play-world/img_quest.png'),
});
