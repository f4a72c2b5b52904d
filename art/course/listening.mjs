// The backgrounds of the cards for the listening course's stages. The app shows text over the left side.
import { box, down, place, svg } from '../kit.mjs';
import { cloud, hills, tree } from '../scenery.mjs';
import { CAST } from './cast.mjs';
import { cake, coffee } from './food.mjs';
import { lamp } from './indoors.mjs';
import { bust } from './people.mjs';
import { shop, tower } from './places.mjs';
import { bus } from './travel.mjs';

/**
 * Three wide backgrounds are drawn when the module loads and are exported by stage number. `card`
 * paints a gradient over the full area and then the parts in order, and the people and most
 * details are kept away from the left side, where only scenery stands.
 */
const WIDTH = 343;
/**
 * The counter (96 + 28) and the road (98 + 26) reach exactly this height with numbers of their
 * own, so change them along with it.
 */
const HEIGHT = 124;

const card = (ground, ...parts) =>
  svg(WIDTH, HEIGHT, box(0, 0, WIDTH, HEIGHT, 0, down(...ground)), parts);

/**
 * The busts on the first card run past the lower edge, as 66 + 88 × 0.85 is about 141. On the
 * second the counter comes after the barista and hides the body from y = 96 down.
 */
export const listening = {
  1: card(
    ['#9FDCF6', '#D9F5EF'],
    hills(WIDTH, 76, HEIGHT, '#7FD8C6', { seed: 5, swell: 12 }),
    place(tree(), 40, 112, 1.1),
    place(bust(CAST.girl), 226, 66, 0.85),
    place(bust(CAST.boy), 296, 70, 0.85),
  ),
  2: card(
    ['#C9F2E4', '#8FDCC8'],
    place(lamp(), 172, 0, 0.8),
    place(bust(CAST.barista), 238, 56, 0.8),
    box(0, 96, WIDTH, 28, 0, down('#E2A874', '#C98A55')),
    place(cake(), 178, 108, 0.5),
    place(coffee(), 300, 110, 0.62),
  ),
  3: card(
    ['#9FD4F6', '#DDF2FB'],
    place(cloud('#fff', 0.9), 150, 30, 0.5),
    place(tower(40, 70, ['#BFD7F5', '#9DBDE8']), 60, 100),
    place(shop(), 180, 100, 0.7),
    box(0, 98, WIDTH, 26, 0, '#8C9BB5'),
    place(bus(), 278, 112, 0.9),
  ),
};
