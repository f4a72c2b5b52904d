import type { Call } from '../../../core/call';
import { openMission } from '../../course/missions/open-mission';
import { allItems, type Item } from './items';

/**
 * Results go by the word alone: the mission that they name is 1 wherever the app doesn't know it.
 * Other features show the same steps with words of their own, which count for nothing here.
 */
export const onItem = (save: (call: Call, item: Item) => void) => (call: Call) => {
  const item = allItems.find(({ id }) => id === Number(call.body.word_id));
  if (item) {
    openMission(call, item.learning.id);
    save(call, item);
  }
  return {};
};
