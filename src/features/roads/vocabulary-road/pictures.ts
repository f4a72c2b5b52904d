import { pictureTable } from '#/assets/picture-table';

export const Pictures = pictureTable({
  vectorMission: require('#/assets/images/learn-feed/vectorMission.png'),
  img_cup_learnfeed: require('#/assets/images/learn-feed/img_cup_learnfeed.png'),
  practice_button: require('#/assets/images/learn-feed/practice_button.png'),
  img_review_mission: require('#/assets/images/learn-feed/img_review_mission.png'),
  img_level_open: require('#/assets/images/learn-feed/img_level_open.png'),
  img_level_locked: require('#/assets/images/learn-feed/img_level_locked.png'),
});
