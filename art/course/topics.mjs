// The pictures of topics: a round window that shows a place, with people and things that lean out of it. The
// app shows them on a teal card, so the window has its own, lighter colours.
import { box, circle, clipped, down, line, mirror, path, place, svg } from '../kit.mjs';
import { cloud, confetti, hills, sun, tree, WALLS } from '../scenery.mjs';
import { bubble, scribble, voice } from '../things.mjs';
import {
  balloons,
  card,
  football,
  rain,
  resume,
  shoppingBag,
  stethoscope,
  umbrella,
} from './belongings.mjs';
import { CAST } from './cast.mjs';
import {
  apple,
  cake,
  carrot,
  cloche,
  coffee,
  greens,
  orange,
  popcorn,
  pot,
  tomato,
} from './food.mjs';
import {
  blackboard,
  books,
  chart,
  cinemaSeat,
  clothesRack,
  counter,
  deskBell,
  deskLamp,
  globe,
  key,
  keyBoard,
  lamp,
  laptop,
  mirrorGlass,
  money,
  plant,
  sofa,
  stove,
  table,
  telephone,
  window,
} from './indoors.mjs';
import { bust, figure } from './people.mjs';
import { bank, house, shop, stall, tower } from './places.mjs';
import { car, map, plane, signpost, suitcase, sunshade, surfboard } from './travel.mjs';

/**
 * The area in which people and things are visible. They can lean out of the upper half of the window, but
 * not out of the lower half.
 */
const OPENING = 'M-70-80H70V0H60A60 60 0 0 1-60 0H-70Z';

/** A topic's picture. (0, 0) is the middle of the window, and the floor begins at y = 36. */
const view = (wall, floor, ...parts) =>
  svg(
    135,
    135,
    place(
      [
        circle(0, 0, 62, '#fff', { opacity: 0.28 }),
        circle(0, 0, 60, down(...WALLS[wall])),
        clipped(OPENING, floor ? box(-60, 36, 120, 26, 0, floor) : '', parts),
      ],
      67.5,
      71,
    ),
  );

/**
 * Places a bust in the window's coordinates, where (0, 0) is the middle. The body is cut off 88
 * units below its origin before scaling, so a scene usually needs something in front of that end.
 * In `interview`, for example, the busts end at -6 + 88 × 0.5 = 38, and the cloth, which starts at
 * 24 and is drawn later, hides it.
 */
const person = (name, x, y, scale = 0.5) => place(bust(CAST[name]), x, y, scale);
/** A table with a cloth that hangs down to the floor. The top of the table is at `y`. */
const cloth = (colors, y = 24) => [
  box(-70, y, 140, 50, 0, down(...colors)),
  box(-70, y, 140, 7, 0, '#fff', { opacity: 0.3 }),
];
/**
 * Places a whole figure by its feet, unlike `person`, which goes by the head and shoulders. The
 * default scale makes it about 108 × 0.8 = 86 high, so with feet near y = 52 the head reaches into
 * the upper half, where it may lean out of the window. `options` selects the pose and comes before
 * `scale`, so a caller that sets a scale has to pass it too.
 */
const standing = (name, x, y, options, scale = 0.8) =>
  place(figure(CAST[name], options), x, y, scale);

/**
 * An empty floor colour is falsy, so `view` leaves the floor out, mostly where a cloth or sand
 * covers that area. The hill in `sport` is drawn from x = 0 to 120, so a transform of -60 is put
 * into its markup to centre it; this needs `hills` to return a string. In `friends` the boy is
 * mirrored from x = -22 to 22, so he reaches towards the girl. In `weather` her raised hand is at
 * x = -24 + 20 × 0.8 = -8, and the umbrella at -7 has to follow it if she moves.
 */
export const topics = {
  cafe: view(
    'cream',
    '#E2A874',
    place(lamp(['#FFA27C', '#EC6446'], 14), -34, -52, 0.8),
    person('barista', -12, -14, 0.62),
    place(counter(124), 0, 62, 1),
    place(coffee(), 30, 18, 0.62),
  ),
  restaurant: view(
    'peach',
    '',
    place(lamp(['#FFE36B', '#F9A825'], 14), 4, -60, 1),
    person('waiter', -28, -2, 0.54),
    cloth(['#FF9C78', '#E2553A']),
    place(cloche(), 20, 25, 0.74),
  ),
  market: view(
    'sky',
    '#9BDDA0',
    person('neighbour', 0, -6, 0.44),
    place(
      stall(
        [
          [carrot, -47],
          [apple, -30],
          [orange, 29],
          [greens, 46],
        ].map(([food, x]) => place(food(), x, -42, 0.6)),
      ),
      0,
      56,
      0.87,
    ),
  ),
  airport: view(
    'sky',
    '#B9CBE0',
    place(cloud('#fff', 0.95), -34, 6, 0.5),
    place(plane(), 4, -24, 0.84),
    line('M-60 36H60', '#fff', 3),
    standing('girl', 18, 53, { arms: 'waving' }, 0.62),
    place(suitcase(), -14, 53, 0.46),
  ),
  hotel: view(
    'yellow',
    '#C98A50',
    place(keyBoard(), 30, -26, 0.74),
    person('receptionist', -14, -12, 0.58),
    place(counter(124, ['#8A5A43', '#6B3F2C'], ['#FFE0B5', '#E2A874']), 0, 62),
    place(deskBell(), 32, 18, 0.74),
  ),
  taxi: view(
    'mint',
    '#8C9BB5',
    place(tower(26, 66, ['#A9D8F5', '#7FB9E6']), -34, 38),
    place(tower(30, 50, ['#CFC4F9', '#A99AEB']), 38, 38),
    place(tree(), 8, 38, 0.9),
    place(car(), 0, 49, 0.86),
  ),
  street: view(
    'sky',
    '#9BDDA0',
    place(shop({ cloth: '#1CB6AC' }), 28, 40, 0.7),
    place(signpost(), -32, 50, 0.78),
    standing('guide', 17, 56, { arms: 'holding', holding: place(map(), 0, -42, 0.4) }, 0.68),
  ),
  shop: view(
    'pink',
    '#E9B9A0',
    place(clothesRack(), -8, 42, 0.74),
    place(mirrorGlass(), 46, 42, 0.6),
    place(shoppingBag(), 6, 55, 0.46),
    place(shoppingBag(['#FFE36B', '#F9AE1E'], ''), 24, 56, 0.36),
  ),
  clinic: view(
    'mint',
    '#9FD3E6',
    place([box(-14, -14, 28, 28, 8, '#fff'), line('M0-7V7M-7 0H7', '#F26F4C', 6)], 36, -34, 0.9),
    person('doctor', -14, -10, 0.64),
    place(counter(124, ['#FFFFFF', '#D5E6EE'], ['#8FD9CE', '#5CC0B4']), 0, 66),
    place(stethoscope(), 32, 30, 0.46),
  ),
  interview: view(
    'lilac',
    '',
    person('interviewer', -30, -6, 0.5),
    person('colleague', 30, -6, 0.5),
    cloth(['#E2A874', '#B97B4B']),
    place(resume(), 0, 18, 0.52, -6),
  ),
  office: view(
    'cream',
    '#D9B48C',
    place(window(circle(6, 30, 24, '#8FDDA8'), undefined, 40, 36), -22, -26),
    place(table(112), 0, 58),
    place(laptop(line('M-22-38H8M-22-26H18M-22-16H0', '#8FD9CE', 4.6)), 2, 13, 0.7),
    place(mirror(deskLamp()), 44, 13, 0.68),
    place(plant(), -40, 13, 0.46),
  ),
  meeting: view(
    'sky',
    '',
    place(chart(), 0, -34, 0.84),
    person('colleague', -35, 6, 0.42),
    person('teacher', 0, 8, 0.42),
    person('boss', 35, 6, 0.42),
    cloth(['#E2A874', '#B97B4B'], 30),
  ),
  phone: view(
    'yellow',
    '',
    place(telephone(), 0, 46, 1),
    place(bubble(down('#3BDDB2', '#1CB6AC'), voice('#fff')), 30, -36, 0.66),
    place(mirror(bubble('#fff', scribble('#FFB08A'))), -30, -38, 0.6),
  ),
  party: view(
    'lilac',
    '',
    place(confetti(96, 40, 14, 5), -48, -42),
    [-43, 43].map((x) => place(balloons(), x, -6, 0.48)),
    person('girl', -31, 0, 0.46),
    person('seller', 31, 0, 0.46),
    cloth(['#FFFFFF', '#E3DAFB'], 26),
    place(cake(), 0, 44, 0.62),
  ),
  family: view(
    'peach',
    '#D99A6C',
    place(sofa(['#FFD98A', '#F3B04C'], 140), 0, 54, 0.84),
    standing('doctor', -28, 41, { legs: 'sitting' }, 0.72),
    standing('interviewer', 28, 41, { legs: 'sitting' }, 0.72),
    standing('boy', 0, 41, { legs: 'sitting', arms: 'cheering' }, 0.54),
  ),
  friends: view(
    'mint',
    '#8FDDA8',
    place(tree(), -46, 38, 1),
    place(tree('#52CFBB'), 48, 38, 0.8),
    standing('girl', -22, 52, { arms: 'reaching' }, 0.88),
    mirror(standing('boy', -22, 52, { arms: 'reaching' }, 0.88)),
  ),
  school: view(
    'cream',
    '',
    place(
      blackboard([
        line('M-34-12L-26-26L-18-12M-31-17H-21', '#fff', 3.6),
        line('M-4-14H32M-34 6H20', '#BFEBE6', 3.6),
      ]),
      0,
      -24,
    ),
    person('teacher', -22, 8, 0.5),
    cloth(['#E2A874', '#B97B4B'], 30),
    place(books(), 10, 31, 0.46),
    place(globe(), 40, 31, 0.52),
  ),
  cinema: view(
    'night',
    '#1B2047',
    box(-46, -44, 92, 50, 5, down('#FFFDF0', '#CFEFFF')),
    path('M-12-32L14-19L-12-6Z', '#F26F4C', {
      stroke: '#F26F4C',
      'stroke-width': 5,
      'stroke-linejoin': 'round',
    }),
    [-40, -14, 12, 38].map((x) => place(cinemaSeat(), x, 40, 0.56)),
    [-52, -26].map((x) => place(cinemaSeat(), x, 62, 0.7)),
    place(popcorn(), 26, 56, 0.72),
  ),
  sport: view(
    'sky',
    '#7ED08C',
    place(sun(0, 0, 10), -34, -30),
    hills(120, 26, 40, '#A9E3A6', { seed: 5, swell: 12, count: 2 }).replace(
      '<path',
      '<path transform="translate(-60 0)"',
    ),
    place(tree(), -44, 40, 1.1),
    standing('seller', 0, 52, { arms: 'running', legs: 'running', trousers: '#3F6FC4' }, 0.98),
    place(football(), 42, 54, 0.5),
  ),
  beach: view(
    'sky',
    '',
    place(sun(0, 0, 10), -38, -32),
    box(-60, 8, 120, 26, 0, down('#5CC8EE', '#8FE0F0')),
    path('M-60 34Q-30 24 0 32T60 28V62H-60Z', '#FFE3A6'),
    place(sunshade(), 16, 50, 0.86),
    place(surfboard(), -34, 50, 0.78, -8),
    place(football(), 40, 52, 0.3),
  ),
  bank: view(
    'sky',
    '#9BDDA0',
    place(bank(), 0, 40, 0.94),
    place(money(), -20, 56, 0.6),
    place(card(), 22, 44, 0.58, -10),
  ),
  home: view(
    'sky',
    '#8FDDA8',
    place(tree(), 46, 40, 1),
    place(house(), -6, 44, 0.92),
    place([line('M0 0V-34', '#B06F45', 5), box(-20, -48, 40, 24, 5, '#F26F4C')], 40, 54, 0.9),
    place(key(['#FFF0A0', '#FFC02E']), 30, 20, 0.26),
  ),
  weather: view(
    'sky',
    '#8FB7D9',
    place(sun(0, 0, 11), 36, -36),
    place(cloud('#fff'), 26, -22, 0.72),
    place(rain(), 22, -6, 0.7),
    standing('girl', -24, 54, { arms: 'lifting' }, 0.8),
    place(umbrella(), -7, 12, 0.68),
  ),
  kitchen: view(
    'yellow',
    '#E2A874',
    place(stove(), -14, 62, 0.86),
    place(pot(), -14, 7, 0.72),
    place(counter(60, ['#FFFFFF', '#E3DCCB']), 50, 62, 1),
    place(carrot(), 34, 16, 0.5, -12),
    place(tomato(), 50, 17, 0.6),
  ),
};
