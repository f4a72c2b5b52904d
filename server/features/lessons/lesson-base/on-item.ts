import type { Call } from '../../../core/call';
import { openMission } from '../../course/missions/open-mission';
import { allItems, type Item } from './items';

/**
 * Makes a request handler that saves a result for an item. It finds the item by the request's `word_id`,
 * because the request's mission may be wrong: it is 1 if the app doesn't know the mission. Unknown ids are
 * ignored.
 */
export const onItem = (save: (call: Call, item: Item) => void) => (call: Call) => {
  const item = allItems.find(({ id }) => id === Number(call.body.word_id));
  if (item) {
    openMission(call, item.learning.id);
    save(call, item);
  }
  return {};
};
