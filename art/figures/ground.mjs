// What the grounds of both worlds are put together from. A ground has 10 x 18 cells of 31.25 units, with
// a margin of 1 at the sides, and of 2 above and below.
import { blur, dice, line, place } from '../kit.mjs';

export const CELL = 31.25;
export const WIDTH = 12 * CELL;
export const HEIGHT = 22 * CELL;
/** Where houses and hills end, and the first row that one can walk on begins. */
export const FRONT = 6 * CELL;

const PHASES = [0, 1, 2, 3];

/** Goes round and round for as long as the world is open. */
export const moving = (name, box, ms, draw) => ({
  name,
  ...box,
  pictures: PHASES.map(draw),
  states: [{ pictures: PHASES, ms }],
});

export const ground = (picture, ...parts) => ({
  width: WIDTH,
  height: HEIGHT,
  quality: 82,
  parts: [{ pictures: [picture], states: [{ pictures: [0] }] }, ...parts],
});

/** A soft shadow of any shape; light comes from the upper left. */
export const shade = (opacity, ...shapes) =>
  `<g ${blur(3)} opacity="${opacity}">${shapes.flat(Infinity).join('')}</g>`;

/** Ways that run into one another: their edges lie beneath all of them. */
export const ways = (routes, width, colors) =>
  colors.flatMap((color, index) => routes.map((route) => line(route, color, width - index * 5)));

/** Small flat things, strewn inside of ovals of `[x, y, rx, ry, count]`. */
export function strewn(patches, draw, seed) {
  const random = dice(seed);
  return patches.map(([x, y, rx, ry, count]) =>
    Array.from({ length: count }, (_, index) => {
      const turn = random() * Math.PI * 2;
      const far = Math.sqrt(random());
      const [left, top] = [x + Math.cos(turn) * far * rx, y + Math.sin(turn) * far * ry];
      return place(draw(index), left.toFixed(1), top.toFixed(1), (0.8 + random() * 0.4).toFixed(2));
    }),
  );
}
