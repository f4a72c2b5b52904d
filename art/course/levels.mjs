// Small cards that show what a level is about, such as food or school.
import { box, circle, clipped, down, line, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { cloud, hills, sun, tree } from '../scenery.mjs';
import { bubble, scribble } from '../things.mjs';
import {
  alarmClock,
  basket,
  block,
  briefcase,
  diploma,
  football,
  guitar,
  pencils,
  rain,
  strawHat,
  tshirt,
  wavingHand,
} from './belongings.mjs';
import { CAST } from './cast.mjs';
import { apple, carrot, greens, noodles, orange } from './food.mjs';
import { laptop } from './indoors.mjs';
import { figure } from './people.mjs';
import { house, tower } from './places.mjs';
import { backpack, bus, train } from './travel.mjs';

/**
 * Cards of 82 by 77 are composed from a shared backdrop and a few small drawings, all finished
 * when the module loads. `cardOn` paints the wall, a pale circle, the floor and then the parts,
 * and clips everything to this outline, so even a part that reaches a corner is rounded off. The
 * corners take 14 units, hence 68 = 82 - 14 and 63 = 77 - 14; a new size means changing these
 * numbers as well as those in `cardOn`.
 */
const CARD = 'M14 0H68Q82 0 82 14V63Q82 77 68 77H14Q0 77 0 63V14Q0 0 14 0Z';
/**
 * The position in each list matters: the upper and lower colour of the wall, then the colour of
 * the floor.
 */
const GROUNDS = {
  mint: ['#DDF8F1', '#A9E9DB', '#7FD9C8'],
  peach: ['#FFEEDD', '#FFD3AC', '#F9B784'],
  sky: ['#DDF4FF', '#AEE0F8', '#8ACB9A'],
  lilac: ['#F1EDFF', '#D5CBFA', '#B7A6F5'],
  yellow: ['#FFF7D6', '#FFE698', '#F9CF62'],
  pink: ['#FFEDED', '#FFCFD0', '#F5A9AC'],
};

/** A picture on a small card. Its floor begins at y = 60. */
const cardOn = (ground, ...parts) => {
  // An unknown ground throws here, while the module loads, because `undefined` can't be
  // destructured.
  const [light, deep, floor] = GROUNDS[ground];
  return svg(
    82,
    77,
    clipped(
      CARD,
      box(0, 0, 82, 77, 0, down(light, deep)),
      circle(41, 34, 28, '#fff', { opacity: 0.4 }),
      hills(82, 62, 77, floor, { seed: 12, swell: 5, count: 1 }),
      parts,
    ),
  );
};

/** A block with a digit or a capital letter. */
export const digit = (sign, color) => block(words(sign, 0, 9, 25, color, { centred: true }), color);
/**
 * The feet are at y = 71, some way into the floor, so the figure stands on it and not at its far
 * edge. The size has to fit the height above: 0.56 gives about 60 units and puts the top of the
 * head near y = 11.
 */
const person = (name, x, size, options) => place(figure(CAST[name], options), x, 71, size);

/**
 * Order gives depth: the boy comes last and stands in front of the two adults, and the cloud
 * partly covers the sun. The third digit block rests on the other two, at x = 42 midway between 27
 * and 57. Lit windows are counted row by row: a tower 42 wide has floor(36 / 12) = 3 columns, so
 * index 5 is the last window of the second row. At a height of 72 it has floor(58 / 15) = 3 rows,
 * so 8 is its highest index.
 */
export const levels = {
  hello: cardOn(
    'yellow',
    place(wavingHand(), 28, 42, 0.62),
    place(bubble(down('#3BDDB2', '#1CB6AC'), scribble('#fff')), 58, 25, 0.42),
  ),
  family: cardOn(
    'pink',
    person('doctor', 22, 0.56, { arms: 'waving' }),
    person('girl', 60, 0.56),
    person('boy', 41, 0.4, { arms: 'cheering' }),
  ),
  food: cardOn('mint', place(noodles(), 38, 69, 0.62)),
  numbers: cardOn(
    'sky',
    place(digit('1', '#F26F4C'), 27, 70, 0.64),
    place(digit('2', '#1CB6AC'), 57, 70, 0.64),
    place(digit('3', '#7C63E6'), 42, 40.5, 0.64, 4),
  ),
  house: cardOn('sky', place(tree(), 68, 68, 0.9), place(house(), 36, 69, 0.58)),
  clothes: cardOn('lilac', place(tshirt(), 34, 68, 0.58, -4), place(strawHat(), 59, 71, 0.4, 6)),
  school: cardOn(
    'yellow',
    place(pencils(), 64, 70, 0.5),
    place(backpack(['#6FB2E6', '#3F78C4']), 35, 70, 0.62),
  ),
  time: cardOn('mint', place(alarmClock(), 41, 70, 0.62)),
  weather: cardOn(
    'lilac',
    sun(56, 24, 12),
    place(cloud('#fff'), 38, 37, 0.56),
    place(rain(), 37, 49, 0.62),
  ),
  body: cardOn('peach', person('neighbour', 41, 0.6, { arms: 'cheering', legs: 'walking' })),
  work: cardOn(
    'sky',
    place(laptop(line('M-22-38H8M-22-26H18M-22-16H0', '#8FD9CE', 4.6)), 34, 66, 0.6),
    place(briefcase(), 57, 72, 0.44),
  ),
  travel: cardOn(
    'peach',
    sun(62, 18, 7),
    hills(82, 46, 77, '#8FDDC0', { seed: 9, swell: 14, count: 2 }),
    hills(82, 60, 77, '#4FC3A4', { seed: 4, swell: 6, count: 2 }),
    place(train(), 32, 67, 0.52),
  ),
  shopping: cardOn(
    'pink',
    place(
      basket([
        place(carrot(), -26, -34, 0.66, -14),
        place(greens(), -4, -42, 0.7),
        place(apple(), 24, -40, 0.78),
        place(orange(), 10, -38, 0.6),
      ]),
      41,
      70,
      0.62,
    ),
  ),
  hobbies: cardOn('mint', place(guitar(), 33, 71, 0.52, 10), place(football(), 60, 71, 0.52)),
  city: cardOn(
    'lilac',
    place(tower(42, 92, ['#8FB7F0', '#5C8AD8'], [1, 5, 9]), 15, 64, 0.54),
    place(tower(42, 72, ['#FFB08A', '#F27A50'], [0, 4, 8]), 66, 64, 0.54),
    place(tower(46, 108, ['#4B6398', '#253255'], [0, 4, 5, 10]), 41, 64, 0.54),
    place(bus(['#FFE05A', '#F9AE1E']), 40, 72, 0.42),
  ),
  certificate: cardOn('yellow', place(diploma(), 41, 37, 0.62)),
};
