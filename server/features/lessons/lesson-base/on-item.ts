import type { Call } from '../../../core/call';
import { openMission } from '../../course/missions/open-mission';
import { allItems, type Item } from './items';

/**
 * Finds the item of a result by the request's `word_id`, and saves the result. The mission in the request is
 * no help, because it is 1 if the app doesn't know the mission. Other features use the same steps with words
 * that aren't part of the course. Their results are ignored.
 */
export const onItem = (save: (call: Call, item: Item) => void) => (call: Call) => {
  const item = allItems.find(({ id }) => id === Number(call.body.word_id));
  if (item) {
    openMission(call, item.learning.id);
    save(call, item);
  }
  return {};
};
