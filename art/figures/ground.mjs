// The building blocks for the grounds of the two worlds, the town and the island. A ground has 10 x 18 cells
// of 31.25 units. Around them is a margin of 1 cell at the sides, and of 2 cells at the top and the bottom.
import { blur, dice, line, place } from '../kit.mjs';

export const CELL = 31.25;
export const WIDTH = 12 * CELL;
export const HEIGHT = 22 * CELL;
/** The y at which houses and hills end and the first walkable row of cells begins. */
export const FRONT = 6 * CELL;

const PHASES = [0, 1, 2, 3];

/** A part of the ground that moves, such as smoke. Its pictures repeat for as long as the world is open. */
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

/**
 * A soft shadow with the shape of the given drawings. The light comes from the upper left, so place these
 * drawings slightly to the lower right of the thing that throws the shadow.
 */
export const shade = (opacity, ...shapes) =>
  `<g ${blur(3)} opacity="${opacity}">${shapes.flat(Infinity).join('')}</g>`;

/**
 * Paths that join each other. The edges of all paths are drawn first, so that none of them crosses another
 * path.
 */
export const ways = (routes, width, colors) =>
  colors.flatMap((color, index) => routes.map((route) => line(route, color, width - index * 5)));

/** Scatters small flat things over ovals, each given as [x, y, rx, ry, number of things]. */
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
