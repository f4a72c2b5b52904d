import { progressAt } from '../../../core/progress';
import { longRoad, topicsOf } from '../../../course/topics';
import { homeReply, lessonItems } from './road';

/** For tests: what somebody gets who has come to this topic of a road of any length. */
export function longRoadReplies(length: number, topic = 1, host = 'localhost:3000') {
  const road = longRoad(length);
  const progress = progressAt({ topic }, road);
  const asker = { headers: { host }, learner: { id: 0, profile: { username: '' }, progress } };
  const current = topicsOf(road).filter(({ id }) => id === topic);
  return {
    home: homeReply(asker, road),
    /** Of the topic that the learner has come to. */
    lessons: { lessons: current.flatMap((each) => lessonItems(asker, each, road)) },
  };
}
