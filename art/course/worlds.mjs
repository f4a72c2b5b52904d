// Waving people from the small worlds that learners can walk through. The tutor's tab shows each on the tile
// that opens their world.
import { place, svg } from '../kit.mjs';
import { CAST } from './cast.mjs';
import { figure } from './people.mjs';

const inhabitant = (name, trousers) =>
  svg(57, 99, place(figure(CAST[name], { arms: 'waving', trousers }), 26, 94, 0.84));

export const worlds = {
  town: inhabitant('girl', '#6E8FD8'),
  island: inhabitant('guide', '#F2C078'),
};
