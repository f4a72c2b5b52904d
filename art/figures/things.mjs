// The things in the worlds. A cell is 31.25 units wide, and things stand on the lower edge of their picture.
import { stall } from '../course/places.mjs';
import { car, sunshade } from '../course/travel.mjs';
import { across, ball, box, circle, down, glow, line, mirror, oval, path, place } from '../kit.mjs';
import { thing } from '../lessons/stage.mjs';

import { CELL, shade } from './ground.mjs';
import { palm, tree } from './plants.mjs';

/** How far a thing's shadow can extend beyond its box. */
const EDGE = 5;

/**
 * A thing with one fixed picture, drawn in units with (0, 0) at its upper left corner. `columns`
 * and `rows` are in cells and may be fractions.
 */
const still = (columns, rows, picture) => {
  const [width, height] = [columns * CELL, rows * CELL];
  // The part is larger than the thing, so that a shadow over the edge isn't cut off. The lamp, at
  // 1 by 3.2 cells, is 31.25 by 100, and its part is 41.25 by 110 and starts at (-5, -5).
  const around = { x: -EDGE, y: -EDGE, width: width + 2 * EDGE, height: height + 2 * EDGE };
  // This shift undoes the negative start of the part, so that the picture's own coordinates still
  // count from the thing's corner.
  const pictures = [place(picture, EDGE, EDGE)];
  const parts = [{ ...around, pictures, states: [{ pictures: [0] }] }];
  // The size leaves out the extra edge, so it stays a plain multiple of the cell.
  return { width, height, stateMachine: 'thing', parts };
};

/**
 * A thing that moves when it is tapped: it shows `pictures` in the given `order`, then the first one again.
 * `behind` is the part that never moves.
 */
const reacting = (columns, rows, behind, pictures, order) => {
  // In here, `thing` hides the imported function of that name.
  const thing = still(columns, rows, behind);
  // The numbers in `order` are positions in `pictures`. Picture 0 is the one at rest, so `order`
  // needn't end with it.
  const states = [{ on: 'tap', pictures: order, ms: 120 }, { pictures: [0] }];
  // The moving part comes after the fixed one and has no box of its own. Its pictures therefore
  // get no shift by `EDGE`, and their coordinates match those of `behind`.
  return { ...thing, parts: [...thing.parts, { name: 'moving', pictures, states }] };
};

/**
 * Shadows lie at the foot of a thing and may cross its lower edge slightly. The palm's ends at y =
 * 126 in a picture 125 high, which is what `EDGE` leaves room for.
 */
const shadow = (x, y, rx, ry = 4) => shade(0.3, oval(x, y, rx, ry, '#26405E'));

/**
 * The stones come first and the water covers their inner sides, so they look like a rim. The lily
 * pads and the flower lie on the water, so they have to follow it.
 */
const pond = () => [
  Array.from({ length: 22 }, (_, index) => {
    // The stones are spread evenly over a full turn around (47, 31.5). With their own radius of 6
    // they reach from x = 0.5 to 93.5, which just fits the 93.75 units of three cells.
    const turn = (index / 22) * Math.PI * 2;
    const [x, y] = [47 + Math.cos(turn) * 40.5, 31.5 + Math.sin(turn) * 24.5];
    return [
      oval(x, y + 1.6, 6, 4.6, '#5FA873'),
      oval(x, y, 5.8, 4.4, index % 3 ? down('#F0F2F8', '#C9D0E0') : down('#E3E3F2', '#B9BFD6')),
    ];
  }),
  oval(47, 32, 38, 21.6, down('#4FBCE4', '#8FE0F3')),
  line('M24 22Q34 17 45 18', '#fff', 2.4, { opacity: 0.6 }),
  [
    [68, 40, 6],
    [76, 33, 4.4],
    [24, 42, 5],
  ].map(([x, y, r]) => [
    oval(x, y + 1, r, r * 0.6, '#2B8E8B', { opacity: 0.35 }),
    oval(x, y, r, r * 0.6, '#5ACB8B'),
  ]),
  circle(68, 37.6, 2.4, '#FFB3C8'),
];

/**
 * The fish is drawn around (0, 0) with its nose to the right, so that `leap` can turn it about its
 * middle: -62 points the nose up, 44 points it down.
 */
const fish = () => [
  path('M-7 0L-14-5Q-12 0-14 5Z', '#F0643F'),
  oval(0, 0, 9, 5.2, down('#FFB25C', '#FF7F4A')),
  path('M-2-5Q2-9 5-4Z', '#F0643F'),
  circle(5, -1, 1.3, '#253255'),
];

/**
 * A ripple fades as it widens: the opacity is about 0.69 at r = 5 and 0.25 at r = 12. It would
 * reach zero at r = 16, so `r` has to stay below that.
 */
const ring = (x, r) =>
  oval(x, 34, r, r * 0.45, 'none', { stroke: '#fff', 'stroke-width': 1.8, opacity: 1 - r / 16 });

/** A fish leaps out of the water and dives in again. */
const leap = [
  '',
  [ring(32, 5), place(fish(), 34, 28, 1, -62)],
  [ring(32, 9), place(fish(), 41, 17, 1, -30)],
  [ring(32, 12), place(fish(), 50, 14, 1, 8)],
  [ring(62, 6), place(fish(), 59, 21, 1, 44)],
  [
    ring(62, 11),
    circle(57, 26, 1.8, '#fff'),
    circle(62, 22, 1.8, '#fff'),
    circle(67, 26, 1.8, '#fff'),
  ],
];

/** A cat that stretches, shuts its eyes and waves. */
const cat = (moment) => {
  // The stretch pulls up the head, the back and the tail, while the feet stay at y = 38. At moment
  // 3 the head has risen from 15 to 12 and the tip of the tail from 22 to 16.
  const lift = [0, 1, 2, 3][moment];
  // From moment 2 on, the eyes are arcs and a raised paw replaces the right one on the ground. The
  // paw is higher at moment 3 than at 2, so switching between these two makes it wave.
  const isHappy = moment > 1;
  return place(
    [
      line(`M29 34Q38 ${32 - lift} 35 ${22 - lift * 2}`, '#F2913D', 4.4),
      path(
        `M10 38C9 ${25 - lift} 14 20 20 20C27 20 31 ${25 - lift} 30 38Q20 40.5 10 38Z`,
        down('#FFB765', '#F2913D'),
      ),
      oval(20, 33, 5.5, 6, '#FFF1DC'),
      oval(15, 37.5, 3.4, 2.2, '#FFF1DC'),
      isHappy
        ? line(`M26 30L${31 + lift / 2} ${25 - lift * 1.6}`, '#FFB765', 4.4)
        : oval(25, 37.5, 3.4, 2.2, '#FFF1DC'),
      place(
        [
          path('M-10.5-2L-10-13L-3-8.5ZM10.5-2L10-13L3-8.5Z', '#F2913D'),
          path('M-8.4-5L-8.2-10L-4.6-7.4ZM8.4-5L8.2-10L4.6-7.4Z', '#FFC9BE'),
          oval(0, 0, 11.6, 9.4, down('#FFC27A', '#FBA24E')),
          line('M0-9V-6M-3.6-8.6L-3-6.2M3.6-8.6L3-6.2', '#E2812C', 1.5),
          oval(0, 3.6, 5.4, 3.8, '#FFF1DC'),
          isHappy
            ? line('M-6.4 0Q-4.6-2.4-2.8 0M2.8 0Q4.6-2.4 6.4 0', '#253255', 1.5)
            : [-4.6, 4.6].map((x) => [
                oval(x, -0.4, 1.6, 2.1, '#253255'),
                circle(x + 0.5, -1.2, 0.6, '#fff'),
              ]),
          path('M-1.3 2.1H1.3L0 3.5Z', '#E8637A'),
          line('M-1.8 4.8Q-0.8 5.6 0 4.4Q0.8 5.6 1.8 4.8', '#8A4B2A', 0.9),
        ],
        20,
        15 - lift,
      ),
    ],
    1.8,
    3.5,
    0.91,
  );
};

/**
 * The bar's top is at y = 43, where the resting parrot's body ends. The parrot is in the moving
 * part, so its tail hangs in front of the bar.
 */
const perch = () => [
  shadow(15.6, 71.5, 9, 2.6),
  box(13.6, 44, 4, 29, 2, across('#D99A67', '#A66E42')),
  box(8, 69, 15.6, 4, 2, '#A66E42'),
  box(3, 43, 25.6, 4, 2, down('#E6B27E', '#B67B4E')),
];

const parrot = (moment) => {
  // How far the wings are turned, in degrees: nearly closed, slightly open, and raised almost
  // upright.
  const wing = [5, 18, 152][moment];
  const lift = [0, 2, 4][moment];
  // A wing hangs down from its shoulder at (0, 0). It has to be turned there first and moved to
  // the body afterwards, or it would swing around the wrong point.
  const feathers = (turn) =>
    place(
      [
        path('M-2-2C-9 4-10 16-5 24C1 18 4 8 2-2Z', down('#3FA9F0', '#2268C9')),
        path('M-1-1C-6 4-6 10-3 14C1 10 3 4 1-1Z', '#FFD84D'),
      ],
      0,
      0,
      1,
      turn,
    );
  return place(
    [
      path('M-3 14L-5 32L1 27L5 32L4 14Z', down('#E2452F', '#3FA9F0')),
      path(
        'M-8 6C-8-4-5-10 0-10C6-10 9-4 8.4 6C8 15 4 19 0 19C-4 19-8 15-8 6Z',
        down('#FF6B52', '#E2452F'),
      ),
      oval(0, 9, 4.6, 7, '#FF9A6E', { opacity: 0.7 }),
      place(feathers(wing), -6, 0),
      place(mirror(feathers(wing)), 6, 0),
      circle(0, -11, 8.4, ball('#FF8A70', '#EE5138')),
      [-3.6, 3.6].map((x) => [circle(x, -12, 2.8, '#fff'), circle(x, -12, 1.5, '#253255')]),
      path('M-3-9.4Q0-11.6 3-9.4Q2.6-5 0-3.4Q-2.6-5-3-9.4Z', down('#FFD84D', '#F59A1E')),
      moment ? path('M-1.6-4.4H1.6L0-1.4Z', '#8A3B1E') : '',
      line('M-1-19Q-3-23-6-22M1-19Q2-24 5-24', '#FFD84D', 2.4),
    ],
    15.6,
    28 - lift,
    0.86,
  );
};

const crab = (moment) => {
  // The sideways step. The pupils move a little further the same way, by 0.24 for a step of 2, so
  // the crab looks where it goes. Its shadow is in the fixed part and stays put.
  const x = [0, -2, 2][moment];
  // Half the opening between the tips of a claw, which is wider during a step.
  const gap = moment ? 3 : 1.4;
  const claw = [
    line('M-10 20Q-15 18-14.6 12', '#E2552F', 3),
    place(
      [path(`M0 4C-6 3-6-5-${gap}-7L0-1L${gap}-7C6-5 6 3 0 4Z`, down('#FF8F66', '#EE5F38'))],
      -14.4,
      9,
      0.95,
      -12,
    ),
  ];
  // The left legs, claw and eye stalk; `mirror` makes the right ones. The shell is drawn later and
  // hides the inner ends of the legs.
  const side = [
    line('M-8 25L-13 28.6M-9 23L-15 25M-6 27L-9.4 30', '#D94B28', 2.2),
    claw,
    line('M-3.4 16V11.5', '#E2552F', 2),
  ];
  return place(
    [
      side,
      mirror(side),
      oval(0, 21.6, 11.4, 7.6, down('#FF9A70', '#EE5F38')),
      oval(-3.6, 18, 4, 1.8, '#fff', { opacity: 0.35 }),
      [-3.4, 3.4].map((eye) => [
        circle(eye, 11, 2.7, '#fff'),
        circle(eye + x * 0.12, 11, 1.4, '#253255'),
      ]),
      line('M-2.8 23.6Q0 26 2.8 23.6', '#8A2B14', 1.4),
      [-7, 7].map((cheek) => circle(cheek, 22.6, 1.6, '#FFC0A8')),
    ],
    20.3 + x,
    3,
    0.9,
  );
};

const taxi = () => [shadow(64, 64.5, 56, 3.6), place(car(), 62.5, 67, 0.93)];

const bench = () => [
  shadow(39, 44, 34),
  [10, 59].map((x) => [
    box(x, 12, 5, 32, 2.5, '#3B5287'),
    box(x - 1, 26, 7, 19, 2.5, down('#5B72AE', '#2F4070')),
  ]),
  [5, 13.4].map((y) => box(3, y, 69, 7, 3.5, down('#F2B682', '#D08F58'))),
  path('M7 24H68L72 33H3Z', down('#FFD3A3', '#E6AC75')),
  line('M5.4 28.4H69.6', '#B67B4E', 1.3, { opacity: 0.55 }),
  box(3, 32, 69, 4.6, 2.3, '#C98550'),
];

/**
 * The glow is drawn first, behind the post and the shade. Its radius of 15.6 is half a cell, so
 * the light fades out just at the sides of the picture.
 */
const lamp = () => [
  shadow(17, 97, 9, 2.6),
  circle(15.6, 17, 15.6, glow('#FFE9A0', '#FFE9A055', '#FFE9A000')),
  box(13.6, 26, 4, 70, 2, across('#5B72AE', '#2F4070')),
  box(9, 91, 13.2, 7, 3, down('#5B72AE', '#2F4070')),
  box(11.6, 62, 8, 4, 2, '#3B5287'),
  path('M7.6 11H23.6L21 27H10.2Z', down('#FFFBE0', '#FFD95C')),
  line('M15.6 12V26', '#F5B93A', 1.2, { opacity: 0.6 }),
  path('M5.4 11.6Q8 4 15.6 3.4Q23.2 4 25.8 11.6Z', down('#5B72AE', '#2F4070')),
  circle(15.6, 3.4, 2, '#FFD84D'),
  box(9, 25.6, 13.2, 3.4, 1.7, '#3B5287'),
];

/**
 * The waves come last, so that they cover the foot of the hull and the boat seems to lie in the
 * water. A pale oval of foam takes the place of a dark shadow.
 */
const boat = () => [
  oval(56, 55, 54, 7, '#FFFFFF', { opacity: 0.5 }),
  line('M58 34V5', '#B67B4E', 3),
  path('M61 6C80 12 86 22 87 31H61Z', down('#FFFFFF', '#E6EEF5')),
  path('M63 20Q78 20 84 24L87 31H61Z', '#F26F4C'),
  path('M55 9C45 15 38 23 36 31H55Z', down('#FFE98A', '#FFC23C')),
  path('M4 33Q56 41 108 31Q104 54 88 56H28Q12 54 4 33Z', down('#FFFFFF', '#D9E6EF')),
  path('M8 43Q56 50 104 41Q99 55 88 56H28Q15 55 8 43Z', down('#2CC7B6', '#12928F')),
  path('M4 33Q56 41 108 31Q109 34 107.4 35.4Q56 45 5 37Z', '#E0A36C'),
  line('M14 57Q22 53.5 30 57T46 57T62 57T78 57T96 57', '#fff', 3, { opacity: 0.95 }),
];

/** A parasol, with a towel in its shade. */
const parasol = () => [
  path('M14 78L62 74L76 88L20 93Z', down('#7BDDE0', '#3DB9C6')),
  path('M27 77L37 76.2L46 90.6L35 91.6ZM48 75.2L55 74.6L67 88.8L59 89.5Z', '#fff', {
    opacity: 0.85,
  }),
  shade(0.2, oval(44, 84, 30, 7, '#7A5A20')),
  place(sunshade(), 40.6, 84, 0.645),
];

/**
 * The fruits are placed in the stall's own units, before everything shrinks to 0.54. The banana at
 * 42 thus ends up about 23 units to the right of the middle.
 */
const fruitStand = () => [
  shadow(42, 66, 36, 3.6),
  place(
    stall([
      [
        ['pineapple', -40, 44],
        ['mango', -12, 34],
        ['watermelon', 14, 36],
        ['banana', 42, 38],
      ].map(([name, x, size]) => thing(name, x, -56, size)),
    ]),
    40.6,
    67,
    0.54,
  ),
];

/**
 * A speech bubble that bounces above a person who has something to say. It is in the upper part of its
 * picture, so that it doesn't hide the person's face.
 */
const marker = (moment) => {
  // One row for each moment: the rise, the width and the height. At the bottom the bubble is wide
  // and flat; as it rises, it becomes narrower and taller.
  const [lift, wide, high] = [
    [0, 0.76, 0.67],
    [2, 0.7, 0.73],
    [4, 0.7, 0.72],
    [5, 0.71, 0.71],
  ][moment];
  const shape =
    'M-9-42H9A13 13 0 0 1 22-29V-23A13 13 0 0 1 9-10H6L1.6-2.6Q0-0.6-1.6-2.6L-6-10H-9A13 13 0 0 1-22-23V-29A13 13 0 0 1-9-42Z';
  // The group is written out because its width and height have different scales. The tip of the
  // bubble is near (0, 0), so scaling leaves the tip in place and changes the rest. The lists have
  // to be flattened and joined by hand, or the template would put commas into the markup.
  return `<g transform="translate(30 ${38 - lift}) scale(${wide} ${high})">${[
    path(shape, '#14264A', {
      stroke: '#14264A',
      'stroke-width': 6,
      opacity: 0.14,
      transform: 'translate(0 1.6)',
    }),
    path(shape, '#fff', { stroke: '#fff', 'stroke-width': 5, 'stroke-linejoin': 'round' }),
    path(shape, down('#FFA27C', '#F0603C')),
    path('M-3.6-36.4Q0-39 3.6-36.4L2.2-24Q0-22.4-2.2-24Z', '#fff'),
    circle(0, -17.6, 2.9, '#fff'),
  ]
    .flat(Infinity)
    .join('')}</g>`;
};

/**
 * Draws the moments from 0 to `count` - 1, so a picture's position in the list is also its moment.
 */
const first = (count, draw) => Array.from({ length: count }, (_, moment) => draw(moment));

/**
 * Sizes are in cells, except for the marker, which gives its 60 by 60 units directly. The numbers
 * of an order must exist in its list: the pond has pictures 0 to 5, of which 0 is empty, so no
 * fish shows at rest. Most of the other orders return through small movements. The marker runs up
 * and down while `Interest` is true, without showing either end twice in a row.
 */
export const things = {
  pond: reacting(3, 2, pond(), leap, [1, 2, 3, 4, 5]),
  cat: reacting(1.3, 1.3, shadow(20, 38, 13, 3), first(4, cat), [1, 2, 3, 2, 3, 2, 1]),
  taxi: still(4, 2.2, taxi()),
  bench: still(2.4, 1.5, bench()),
  lamp: still(1, 3.2, lamp()),
  tree: { ...still(2.4, 3.4, [shadow(40, 102, 26, 4.5), place(tree(), 37.5, 103)]), quality: 80 },
  parrot: reacting(1, 2.4, perch(), first(3, parrot), [1, 2, 1, 2, 1, 2, 1]),
  crab: reacting(1.3, 1, shadow(20.3, 29, 12, 2.2), first(3, crab), [1, 0, 2, 0, 1, 0, 2]),
  boat: still(3.6, 2, boat()),
  palm: { ...still(2.6, 4, [shadow(44, 122, 22, 4), place(palm(), 40.6, 122)]), quality: 80 },
  parasol: still(2.6, 3, parasol()),
  'fruit-stand': still(2.6, 2.2, fruitStand()),
  'quest-marker': {
    width: 60,
    height: 60,
    stateMachine: 'Interest_Dialogue_StateMachine',
    parts: [
      {
        pictures: first(4, marker),
        states: [
          { when: { Interest: true }, pictures: [0, 1, 2, 3, 2, 1], ms: 110 },
          { pictures: [0] },
        ],
      },
    ],
  },
};
