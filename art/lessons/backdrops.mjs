// The pictures that fill the screen behind a talk. The app darkens them, and the chat begins over the lower
// half. That is why the person is in the upper part, with a light behind them, on deep colours.
import { CAST } from '../course/cast.mjs';
import { coffee } from '../course/food.mjs';
import { clothesRack, keyBoard, lamp, plant, window } from '../course/indoors.mjs';
import { bust } from '../course/people.mjs';
import { shop, tower } from '../course/places.mjs';
import { bus, car, plane, signpost, sunshade } from '../course/travel.mjs';
import { bonnet, cab, wheel } from '../figures/taxi.mjs';
import { box, circle, down, glow, place, svg } from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, hills, softShadow, tree, WALLS as DAYLIGHT } from '../scenery.mjs';
import { thing } from './stage.mjs';

/**
 * The size of a picture in units of two pixels. Short screens cut off up to 36 units at the top and at the
 * bottom.
 */
const [WIDTH, HEIGHT] = [185, 400];
const [X, Y] = [86, 104];
/**
 * The y of the edge behind which the person sits, such as that of a table. The chat begins below it, or
 * slightly above it on short screens.
 */
const EDGE = 186;

/** The colour of each wall at the top and at the table, and the colour of the light. */
const WALLS = {
  mint: ['#2F8A7F', '#1D5C5B', '#7CCDBF'],
  peach: ['#B9674C', '#8E4B40', '#F0AE8E'],
  yellow: ['#B98433', '#8F5D2A', '#F0CB7C'],
  lilac: ['#6A59B0', '#433784', '#B3A4EC'],
  cream: ['#A57B4C', '#7A5637', '#E9C99A'],
  sky: ['#35799F', '#24588A', '#8CCBEB'],
};

const light = (color) => circle(X, Y, 104, glow(color, `${color}E0`, `${color}70`, `${color}00`));
const front = (y, ...colors) => box(0, y, WIDTH, HEIGHT - y, 0, down(...colors));
const withRim = (color, ...colors) => [
  front(EDGE, ...colors),
  box(0, EDGE, WIDTH, 5, 0, color, { opacity: 0.6 }),
];

const table = withRim('#FFE3BF', '#C98A55', '#6B4029', '#3A2219');
const wall = withRim('#E6ECFA', '#8392BC', '#475380', '#262E52');
const sand = withRim('#FFEFCF', '#E3B778', '#8A6142', '#3F2C2A');
const hedge = [
  [12, 52, 92, 132, 172].map((x, at) => circle(x, EDGE + 18 + (at % 2) * 5, 27, '#3FA688')),
  front(EDGE + 20, '#3FA688', '#1F6460', '#12363A'),
];

const scene =
  (behind, before, ...onIt) =>
  (name) => [behind, place(bust(CAST[name]), X, Y, 1.25), before, onIt];

/**
 * Moves a picture down by `way`, for chats that begin at the top of the screen. `sky`, the colour of the
 * picture's upper edge, fills the free space.
 */
const lower = (sky, way, ...parts) => [front(0, sky, sky), place(parts, 0, way)];

function inside(color, onWall, ...onTable) {
  const [top, foot, lit] = WALLS[color];
  const behind = [box(0, 0, WIDTH, EDGE + 4, 0, down(top, foot)), light(lit), onWall];
  return scene(behind, table, onTable);
}

const dusk = [
  box(0, 0, WIDTH, EDGE + 40, 0, down('#3C5A9C', '#8A74B4', '#E79A86')),
  light('#FFD9A0'),
  place(cloud('#FFE3D0', 0.5), 20, 46, 0.5),
  place(cloud('#FFE3D0', 0.4), 170, 74, 0.42),
];
const towers = [
  place(tower(40, 118, ['#6B7FBF', '#5A62A0'], [0, 3, 4, 7, 10]), 12, 190),
  place(tower(38, 92, ['#8D7CC6', '#6E5FA6'], [1, 2, 5, 6]), 170, 190),
];

const trees = [
  hills(WIDTH, 168, 230, '#5E8FA0', { seed: 5, swell: 14 }),
  place(tree('#2F9484', '#7A4B45'), 14, 196, 2.2),
  place(tree('#3DA890', '#7A4B45'), 172, 196, 1.7),
];
const park = (...onIt) => scene([dusk, trees], hedge, onIt);
const town = (behind, ...onIt) => scene([dusk, towers, behind], wall, onIt);

const PAVEMENT = ['#8392BC', '#475380', '#262E52'];
const outdoors =
  (behind, ground, ...onGround) =>
  () => [
    lower('#3C5A9C', 80, dusk, behind),
    front(264, ...ground),
    onGround,
    softShadow(112, 318, 38, 5, 0.4),
    place(quibo({ face: 'happy', pose: 'waving' }), 112, 264, 0.78),
  ];

const hanging = place(lamp(), 156, 0, 0.9);
const view = place(window('', ['#FFD9A8', '#FFEFD2']), 160, 76, 0.56);
const onTable = (name, size = 48) => thing(name, 154, EDGE + 10 - size / 2, size);
const three = (name) => [
  thing(name, 138, 190, 36),
  thing(name, 166, 190, 36),
  thing(name, 152, 167, 36),
];

/**
 * Functions that draw the scenes. Each takes the name of the person to draw, from `CAST`. The `outdoors`
 * scenes show Quibo instead.
 */
const scenes = {
  'talk-emma': park(),
  'talk-nora': inside('mint', hanging, place(coffee(), 152, 202, 0.56)),
  'talk-rose': inside('peach', view, onTable('teapot', 50)),
  'talk-mai': inside('yellow', '', three('mango')),

  'talk-lotus': inside('lilac', hanging, onTable('telephone-receiver', 42)),
  'talk-lily': inside('cream', view, onTable('pot-of-food', 52)),
  'talk-delivery': town('', onTable('pizza', 50)),
  'talk-party': inside('peach', thing('balloon', 160, 76, 46), onTable('birthday-cake', 52)),

  'talk-tom': town(place(signpost(), 158, 190, 0.9)),
  'talk-taxi': scene(
    [dusk, towers, place(cab, X - 93.5, Y - 206, 0.5)],
    [place([wheel, bonnet], X - 93.5, Y - 264, 0.5), front(246, '#F9AE1E', '#8A5A2A', '#3A2A2E')],
  ),
  'talk-sophie': inside('peach', place(clothesRack(), 150, 190, 1), onTable('shopping-bags')),
  'talk-doctor': inside('mint', '', onTable('stethoscope')),

  'talk-ben': inside('lilac', thing('clapper-board', 160, 70, 42), onTable('popcorn', 50)),
  'talk-green': park(thing('cat', 148, 168, 60)),
  'talk-flat': inside('cream', view, onTable('key', 40)),
  'talk-tet': inside(
    'yellow',
    thing('red-paper-lantern', 160, 70, 48),
    onTable('red-envelope', 42),
  ),

  'talk-anna': inside('sky', place(plane(), 156, 62, 0.46), onTable('luggage', 52)),
  'talk-palm': inside('yellow', place(keyBoard(), 156, 70, 0.66), onTable('bellhop-bell', 38)),
  'talk-kai': scene(
    [dusk, box(0, 150, WIDTH, 50, 0, down('#4C7FB8', '#6FB3CF')), place(sunshade(), 158, 190, 1)],
    sand,
    onTable('tropical-drink', 46),
  ),

  'talk-parker': inside('lilac', hanging, onTable('briefcase')),
  'talk-kate': inside('mint', place(plant(), 160, 190, 0.8), onTable('telephone', 44)),
  'talk-meeting': inside('cream', thing('bar-chart', 160, 72, 46), onTable('hot-beverage', 42)),
  'talk-daniel': inside('peach', hanging, onTable('steaming-bowl')),

  'talk-alex': inside('sky', thing('speech-balloon', 160, 66, 44), onTable('mobile-phone', 44)),
  'talk-raise': inside('lilac', view, onTable('chart-increasing', 46)),

  'talk-table': inside('cream', hanging, onTable('fork-and-knife-with-plate')),
  'talk-coat': town(place(shop(), 152, 192, 1), onTable('coat', 52)),
  'talk-new-neighbour': inside('mint', view, onTable('cookie', 44)),
  'talk-wifi': inside('yellow', hanging, onTable('laptop', 52)),
  'talk-own': park(),

  'talk-tour': town('', onTable('camera')),
  'talk-case': inside('lilac', '', onTable('birthday-cake', 52)),
  'talk-scholarship': inside('cream', '', onTable('graduation-cap', 52)),

  market: inside('yellow', '', three('red-apple')),

  // In this scene the text is above the person, and the app darkens only the lower part of the picture.
  'coffee-counter': (name) => [
    box(0, 0, WIDTH, HEIGHT, 0, down(...DAYLIGHT.mint)),
    place(lamp(), 137, 0, 1.6),
    place(plant(), 29, 312, 1.4),
    place(bust(CAST[name]), 91, 184, 1.68),
    front(300, '#E2A874', '#C98A55'),
    box(0, 300, WIDTH, 12, 0, '#fff', { opacity: 0.3 }),
  ],
  examination: (name) =>
    lower(WALLS.cream[0], 96, inside('cream', '', onTable('graduation-cap', 52))(name)),

  park: outdoors(trees, ['#7FCB9A', '#2F8A74', '#143A3A']),
  street: outdoors(towers, PAVEMENT, place(signpost(), 40, 290, 1.2)),
  'taxi-rank': outdoors(towers, PAVEMENT, place(car(), 48, 292, 1.1)),
  'bus-stop': outdoors(towers, PAVEMENT, place(bus(), 56, 288, 1.4)),
};

export function backdrop(scene, who) {
  if (!scenes[scene]) throw new Error(`There is no backdrop for "${scene}".`);
  return svg(WIDTH, HEIGHT, scenes[scene](who));
}
