// The grounds of the worlds: 10 x 18 cells of 31.25 units, with a margin of 1 at the sides, and of 2
// above and below.
import { box } from '../kit.mjs';

const CELL = 31.25;

const ground = (color, inner) => ({
  width: 12 * CELL,
  height: 22 * CELL,
  parts: [
    {
      pictures: [
        [box(0, 0, 375, 688, 0, color), box(CELL, 2 * CELL, 10 * CELL, 18 * CELL, 20, inner)],
      ],
      states: [{ pictures: [0] }],
    },
  ],
});

export const grounds = {
  'map-town': ground('#9ADB8F', '#F3E3C0'),
  'map-island': ground('#5CC8EC', '#FBE6B0'),
};
