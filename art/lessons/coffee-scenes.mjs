// The scenes of the lessons at the coffee bar. Some steps show only the square in the middle.
import { coffee, steam } from '../course/food.mjs';
import { lamp } from '../course/indoors.mjs';
import { box, circle, down, line, oval, path, place } from '../kit.mjs';
import { closeBy, plain, room, tableTop, town, who } from './stage.mjs';

/** A paper cup, about 80 high, which stands on (0, 0). */
export const paperCup = () => [
  path('M-24-62H24L18 0H-18Z', down('#FFFFFF', '#E3E9F0')),
  path('M-22-44H22L19.5-18H-19.5Z', down('#E2A874', '#C98A55')),
  circle(0, -31, 7, '#FFF6F0'),
  path('M-28-66H28V-60H-28Z', '#3A4A6B'),
  path('M-22-76H22L25-66H-25Z', '#4B5D82'),
];

const ICE = [
  [-15, -62, -14],
  [13, -66, 12],
  [-2, -46, 30],
];

/** A glass of orange juice, about 100 high. */
const juice = (...inside) => [
  oval(0, 0, 34, 5, '#000', { opacity: 0.1 }),
  path('M-30-72H30L25-4Q0 4-25-4Z', down('#FFC04D', '#FF8F1F')),
  inside,
  path('M-34-100H34L27 0Q0 7-27 0Z', '#fff', { opacity: 0.28 }),
  line('M-34-100H34L27 0Q0 7-27 0Z', '#fff', 3),
  line('M-22-88L-17-16', '#fff', 4, { opacity: 0.7 }),
];

const iceCube = ([x, y, turn]) =>
  place(
    [
      box(-11, -11, 22, 22, 5, down('#FFFFFF', '#BFE9FA'), { opacity: 0.92 }),
      line('M-5-5H3', '#fff', 3),
    ],
    x,
    y,
    1,
    turn,
  );

const sugarCube = (x, y) =>
  place(
    [
      path('M-13-9L0-16L13-9L0-2Z', '#FFFFFF'),
      path('M-13-9L0-2V14L-13 7Z', '#E6EDF5'),
      path('M13-9L0-2V14L13 7Z', '#CFDAE6'),
    ],
    x,
    y,
    1.1,
  );

const drink = (...parts) => plain('sky', tableTop(), parts);

export const coffeeScenes = {
  'coffee-to-go': town(
    who('colleague', 118, { arms: 'holding', legs: 'walking' }, 1.3),
    place(paperCup(), 204, 172, 1.3),
    place(steam(), 204, 66, 0.8),
  ),
  'coffee-for-here': room(
    'mint',
    place(lamp(), 214, 0),
    closeBy('colleague', 116, 84, 1),
    tableTop(),
    place(coffee(), 206, 168, 0.8),
  ),
  juice: drink(place(juice(), 160, 168, 1.2)),
  'juice-with-ice': drink(place(juice(ICE.map(iceCube)), 160, 168, 1.2)),
  'no-sugar': room(
    'peach',
    tableTop(),
    place(coffee(), 112, 172, 0.95),
    sugarCube(196, 146),
    sugarCube(224, 146),
    sugarCube(210, 124),
    circle(210, 136, 42, 'none', { stroke: '#E8433A', 'stroke-width': 8 }),
    line('M181 107L239 165', '#E8433A', 8),
  ),
};
