import { progressAt } from '../../../core/progress';
import { longRoad, topicsOf } from '../../../course/topics';
import { homeReply, lessonItems } from './road';

/**
 * The server's replies for a road with this number of topics, and a learner who has come to `topic`. For
 * tests and benchmarks.
 */
export function longRoadReplies(length: number, topic = 1, host = 'localhost:3000') {
  const road = longRoad(length);
  const progress = progressAt({ topic }, road);
  const asker = { headers: { host }, learner: { id: 0, profile: { username: '' }, progress } };
  const current = topicsOf(road).filter(({ id }) => id === topic);
  return {
    home: homeReply(asker, road),
    /** Only the lessons of the learner's current topic. */
    lessons: { lessons: current.flatMap((each) => lessonItems(asker, each, road)) },
  };
}
