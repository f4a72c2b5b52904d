// The island: sand with the sea all around, a beach bar, a green hill with a waterfall, and a pier.
import {
  across,
  box,
  circle,
  clipped,
  dice,
  down,
  glow,
  line,
  oval,
  path,
  place,
} from '../kit.mjs';
import { thing } from '../lessons/stage.mjs';
import { words } from '../lettering.mjs';
import { FRONT, HEIGHT, WIDTH, ground, moving, shade, strewn, ways } from './ground.mjs';
import { flower, palm, tuft } from './plants.mjs';

const SEA = '#5CC8EC';

/**
 * The radius of the island's corners before `away` is added. `away` has to stay above -78, or the
 * radius would no longer be positive.
 */
const CORNER = 78;

/** The outline of the island. `away` moves it outwards, in units. */
function shore(away = 0) {
  // All three grow by the same amount, so the centres of the corners stay 73 and 186 units from
  // the middle, and coasts with different `away` run parallel.
  const [wide, high, round] = [151 + away, 264 + away, CORNER + away];
  // Each corner is a quarter circle of 13 points, 7.5 degrees apart. They go clockwise from the
  // lower right, and the signs in `right` and `below` follow that order.
  const corners = [0, 1, 2, 3].flatMap((corner) => {
    const [right, below] = [corner % 3 ? -1 : 1, corner < 2 ? 1 : -1];
    return Array.from({ length: 13 }, (_, index) => {
      const turn = ((corner + index / 12) * Math.PI) / 2;
      return [
        right * (wide - round) + Math.cos(turn) * round,
        below * (high - round) + Math.sin(turn) * round,
      ];
    });
  });
  // Divides each stretch into ten, including the long straight sides, which would otherwise have
  // no points between the corners to bend. The remainder joins the last point to the first.
  const points = corners.flatMap(([x, y], index) => {
    const [nextX, nextY] = corners[(index + 1) % corners.length];
    return Array.from({ length: 10 }, (_, step) => [
      x + ((nextX - x) * step) / 10,
      y + ((nextY - y) * step) / 10,
    ]);
  });
  // Makes the coast slightly uneven.
  const eaten = points.map(([x, y]) => [x + 2.6 * Math.sin(y / 26), y + 2.6 * Math.sin(x / 22)]);
  // Up to here the points are relative to the island's middle. This moves them to (187.5, 330) on
  // the ground.
  const text = eaten.map(([x, y]) => `${(WIDTH / 2 + x).toFixed(1)} ${(330 + y).toFixed(1)}`);
  return `M${text.join('L')}Z`;
}

/**
 * The outlines shrink from 13 to 2, and each covers the middle of the one before, so that only
 * rims of shallow water remain. In another order the larger shapes would hide the smaller.
 */
const sea = () => [
  box(0, 0, WIDTH, HEIGHT, 0, SEA),
  path(shore(13), '#74D4F0'),
  path(shore(7), '#97E3F3'),
  path(shore(2), '#DDF8F6'),
];

/**
 * Continues inwards from the last outline of `sea`, with the darkest sand at the edge. The path
 * leads from the front of the bar to the pier, so its ends depend on where those two stand.
 */
const beach = () => [
  path(shore(-1), '#E9C88A'),
  path(shore(-5), '#F3D79C'),
  path(shore(-10), '#FBE6B0'),
  [
    [90, 300, 60, 40],
    [270, 350, 60, 50],
    [110, 500, 60, 36],
  ].map(([x, y, rx, ry]) => oval(x, y, rx, ry, glow('#FFF3CF', '#FFF3CFb0', '#FFF3CF00'))),
  ways(['M250 200C250 262 196 292 190 352C186 420 188 470 187 548'], 48, ['#EBCB8E', '#F5D9A0']),
  strewn(
    [
      [100, 300, 56, 60, 10],
      [280, 320, 44, 60, 9],
      [110, 470, 56, 70, 10],
      [280, 480, 50, 60, 8],
    ],
    () => line('M-7 0Q-3.5-3 0 0T7 0', '#EBCD93', 1.6),
    4,
  ),
];

const shell = (color) => [
  oval(0.8, 1.4, 4.6, 3, '#8A5A2C', { opacity: 0.2 }),
  path('M0 3C-6 1-6-5 0-5C6-5 6 1 0 3Z', color),
  line('M0 2V-4M0 2L-3.4-2.4M0 2L3.4-2.4', '#fff', 0.9, { opacity: 0.8 }),
];

/**
 * One upright arm, repeated in steps of 72 degrees. The dots take the same turns, so that each
 * lies on an arm.
 */
const starfish = () => [
  oval(1, 2, 7, 5, '#8A5A2C', { opacity: 0.18 }),
  [0, 72, 144, 216, 288].map((turn) => place(line('M0 0V-5.4', '#FF8A5B', 4.4), 0, 0, 1, turn)),
  [0, 72, 144, 216, 288].map((turn) => place(circle(0, -4, 0.9, '#FFD9B8'), 0, 0, 1, turn)),
];

const sandcastle = () => {
  // `height` is positive and is negated here, because y grows downwards. The battlements stand 3
  // units above the tower and reach 1 unit into it, which avoids a seam.
  const tower = (x, height) => [
    path(`M${x - 7} 0L${x - 5} ${-height}H${x + 5}L${x + 7} 0Z`, across('#FFE2A6', '#E0AE66')),
    [-4.4, 0, 4.4].map((left) => box(x + left - 1.5, -height - 3, 3, 4, 0.8, '#F3CB88')),
  ];
  // The middle tower comes after the wall and the side towers, so that it stands in front of them.
  // It is 25 high, and the flagpole starts at its battlements, at y = -28.
  return [
    shade(0.3, oval(3, 0, 24, 5, '#7A5A20')),
    box(-17, -13, 34, 14, 3, down('#FBD998', '#E0AE66')),
    tower(-17, 17),
    tower(17, 17),
    tower(0, 25),
    path('M-4 1V-6A4 4 0 0 1 4-6V1Z', '#A8753A'),
    line('M0-28V-40', '#8F5B34', 1.4),
    path('M0-40L10-36.5L0-33Z', '#F26F4C'),
  ];
};

/**
 * `strewn` counts anew in each patch, so every patch starts with the first shell colour.
 */
const finds = () => [
  place(sandcastle(), 300, 488),
  strewn(
    [
      [66, 520, 14, 40, 3],
      [290, 540, 20, 16, 2],
      [322, 350, 5, 40, 3],
      [58, 350, 8, 50, 2],
    ],
    (index) => shell(['#FFB3A0', '#F7C6E0', '#FFF6E6'][index % 3]),
    6,
  ),
  place(starfish(), 104, 548, 1, 14),
  place(starfish(), 322, 300, 0.85, -20),
];

/** Patches of grass at the edge of the sand, with flowers. */
const green = () =>
  [
    [78, 245, 28, 11],
    [310, 228, 20, 9],
    [66, 372, 24, 10],
    [306, 434, 24, 10],
  ].map(([x, y, rx, ry], index) => [
    oval(x, y + 2, rx, ry, '#D9C07E'),
    oval(x, y, rx, ry, down('#A9E08C', '#7CCB7E')),
    oval(x - rx * 0.5, y + ry * 0.5, rx * 0.5, ry * 0.6, '#7CCB7E'),
    strewn([[x, y, rx * 0.7, ry * 0.5, 3]], () => tuft('#4FAE72'), 30 + index),
    strewn(
      [[x, y, rx * 0.7, ry * 0.4, 3]],
      () => flower(index % 2 ? '#FFF' : '#FF7FA3'),
      40 + index,
    ),
  ]);

/**
 * All coordinates are multiples of `width`, so the rock keeps its shape at any size. Its foot is
 * on y = 0: a width of 24 reaches from x = -12 to 12.
 */
const rock = (width) => [
  path(
    `M${-width / 2} 0C${-width * 0.56} ${-width * 0.5} ${-width * 0.2} ${-width * 0.7} ${width * 0.08} ${-width * 0.62}C${width * 0.46} ${-width * 0.56} ${width * 0.56} ${-width * 0.2} ${width / 2} 0Z`,
    down('#D3D8E6', '#9FA8C2'),
  ),
  oval(-width * 0.1, -width * 0.44, width * 0.2, width * 0.1, '#fff', { opacity: 0.4 }),
];

/** A hill, 130 wide, which stands on (0, 0). The waterfall in front of it is a separate part. */
const hill = () => [
  shade(0.3, oval(6, -3, 70, 9, '#7A5A20')),
  place(palm(), -24, -74, 0.5, -8),
  place(palm(), 36, -66, 0.42, 10),
  path('M-64 0C-70-40-44-96-8-98C34-100 62-52 64 0Z', down('#A7E48F', '#58BE85')),
  path('M-64 0C-66-26-52-52-30-54C-4-56 2-22 4 0Z', down('#9BE08C', '#4FB983')),
  path('M10 0C10-26 26-44 42-42C58-40 66-18 64 0Z', down('#B9EC9C', '#5FC488')),
  oval(-18, -84, 16, 6, '#fff', { opacity: 0.25 }),
  strewn(
    [
      [-40, -28, 14, 14, 4],
      [44, -22, 10, 10, 3],
      [20, -74, 14, 8, 3],
    ],
    (index) => flower(['#fff', '#FF9DB0', '#FFE26B'][index % 3], '#F59A3C'),
    12,
  ),
  place(rock(24), -9, -56),
  place(rock(22), 22, -57),
  path('M-6-62H18V-4H-6Z', '#6FCBEF'),
  place(rock(26), -16, 1),
  place(rock(22), 30, 1),
  oval(6, -1, 24, 7, '#8FDDF5'),
];

/**
 * The streaks repeat every 20 units, and each phase lowers them by 5. After four phases they have
 * moved by one whole repeat, so the loop has no jump. The drop at -1 supplies the streaks that
 * enter from above, and the clip hides what sticks out.
 */
const fallingWater = (phase) => [
  path('M1 4Q12-1 23 4V52H1Z', down('#C9F1FB', '#8FDCF5')),
  clipped(
    'M1 4Q12-1 23 4V52H1Z',
    [4, 9, 14.5, 20].map((x, index) =>
      [-1, 0, 1, 2].map((drop) =>
        line(
          `M${x} ${(drop + phase / 4) * 20 + ((index * 7) % 20)}v${7 + (index % 2) * 3}`,
          '#fff',
          2.4,
          { opacity: 0.85 },
        ),
      ),
    ),
  ),
  [2, 8, 15, 22].map((x, index) =>
    circle(x, 53 - ((index + phase) % 2) * 1.6, 3.4 + ((index + phase) % 3) * 0.7, '#fff'),
  ),
];

/** A thatched roof with layers of straw. Its lower edge is at y = 0. */
function thatch(width, height) {
  const random = dice(17);
  const layers = 4;
  // Builds the roof from the bottom up, so that each layer's fringe hangs over the one below. With
  // a width of 150 the layers reach 75, 68, 61 and 54 units to either side.
  return Array.from({ length: layers }, (_, layer) => {
    const y = (-height * layer) / layers;
    const half = width / 2 - layer * 7;
    // The 5 extra units continue behind the next layer, so no gap shows between the two.
    const deep = height / layers + 5;
    const count = Math.round(half / 4);
    const step = (half * 2) / count;
    // Each tip goes half a step to the left and 3 to 5.4 units down. The text ends with an open
    // `L`, to which `edge` adds the point where the fringe returns to the layer's edge.
    const fringe = Array.from(
      { length: count },
      () => `l${(-step / 2).toFixed(2)} ${(3 + random() * 2.4).toFixed(1)}L`,
    );
    // Runs from right to left. After `count` steps it arrives at exactly `-half`, the corner where
    // the outline began.
    const edge = fringe.map((dip, index) => `${dip}${(half - (index + 1) * step).toFixed(1)} ${y}`);
    return [
      path(
        `M${-half} ${y}L${-half + 7} ${y - deep}H${half - 7}L${half} ${y}${edge.join('')}Z`,
        '#8A5A24',
        {
          opacity: 0.28,
          transform: 'translate(0 3)',
        },
      ),
      path(
        `M${-half} ${y}L${-half + 7} ${y - deep}H${half - 7}L${half} ${y}${edge.join('')}Z`,
        down('#FFDF8E', '#E3A94F'),
      ),
      Array.from({ length: Math.round(count / 1.6) }, () => {
        const x = (random() * 2 - 1) * (half - 8);
        // The upper end leans towards the middle of the roof: at x = 50 it moves 1.5 units to the
        // left. The minus sign of `-8` also separates the two numbers.
        return line(`M${x.toFixed(1)} ${y - 2}l${(-x * 0.03).toFixed(1)}-8`, '#C68A36', 1.2, {
          opacity: 0.5,
        });
      }),
    ];
  });
}

/**
 * Drawn from back to front: wall, shelf, posts, counter, roof, lamps and sign. The roof's edge at
 * y = -72 has to stay below the tops of the wall and the posts to hide them. The lamps at x = -16
 * and 16 hang 1.6 units higher, because the cord rises towards the middle.
 */
const bar = () => [
  shade(0.32, box(-62, -8, 136, 15, 6, '#7A5A20')),
  box(-58, -78, 116, 78, 4, down('#8A5B3C', '#B67B4E')),
  // A shelf with drinks and fruit.
  box(-50, -52, 100, 4, 2, '#E6B27E'),
  ['tropical-drink', 'mango', 'pineapple', 'watermelon', 'tropical-drink'].map((name, index) =>
    thing(name, -40 + index * 20, -61, 17),
  ),
  [-60, 52].map((x) => box(x, -80, 8, 80, 3, across('#E9B27C', '#BF8250'))),
  // The counter.
  box(-62, -36, 124, 36, 5, down('#F2C08C', '#D08F58')),
  [-46, -31, -16, -1, 14, 29, 44].map((x) =>
    line(`M${x} -28V-3`, '#9A6236', 1.5, { opacity: 0.35 }),
  ),
  box(-66, -40, 132, 8, 4, down('#FFE0B4', '#EBB27A')),
  thing('pineapple', -50, -49, 20),
  thing('tropical-drink', 50, -49, 20),
  shade(0.3, box(-60, -74, 120, 7, 2, '#4B2A10')),
  place(thatch(150, 46), 0, -72),
  // Lamps under the roof.
  line('M-64-66Q-32-54 0-64Q32-54 64-66', '#5B3A26', 1.3),
  [-50, -34, -16, 16, 34, 50].map((x, index) =>
    circle(
      x,
      -58.5 - (Math.abs(x) === 16 ? 1.6 : 0),
      3,
      ['#FF8A5B', '#FFE26B', '#5FE0C6'][index % 3],
    ),
  ),
  place(
    [
      shade(0.3, box(-46, -10, 98, 24, 8, '#5B3A10')),
      box(-49, -13, 98, 25, 9, down('#2CC7B6', '#12928F'), {
        stroke: '#FFF3D0',
        'stroke-width': 2.4,
      }),
      words('BEACH BAR', 0, 5, 13.5, '#FFFBEA', { centred: true }),
    ],
    0,
    -96,
    1,
    -2,
  ),
];

const pier = () => {
  // The upper edges of the planks, from y = 540 to 624. They are 6 apart and 5.3 deep, which
  // leaves narrow gaps.
  const planks = Array.from({ length: 15 }, (_, index) => 540 + index * 6);
  // The pier is given in coordinates of the whole ground, so it needs no `place`. The planks cover
  // the tops of the piles beneath them, and the posts at the sides come last, on top of the
  // planks.
  return [
    shade(0.3, box(162, 548, 60, 86, 4, '#1F5E86')),
    [158, 210].map((x) => [594, 628].map((y) => box(x, y, 7, 14, 3, down('#A66E42', '#7B4C2B')))),
    [158, 210].map((x) =>
      [606, 640].map((y) => oval(x + 3.5, y + 1, 7, 2.4, '#fff', { opacity: 0.7 })),
    ),
    planks.map((y, index) =>
      box(
        159 - (index % 3) * 0.7,
        y,
        57 + (index % 2),
        5.3,
        1.8,
        index % 2 ? '#E5B07A' : '#DCA36C',
      ),
    ),
    planks.map((y) => [circle(163, y + 2.6, 0.8, '#9A6236'), circle(212, y + 2.6, 0.8, '#9A6236')]),
    [156, 212].map((x) =>
      [536, 576, 616].map((y) => [
        box(x, y - 9, 7, 19, 3, across('#D29A67', '#A66E42')),
        oval(x + 3.5, y - 8, 3.5, 2, '#F0C597'),
      ]),
    ),
  ];
};

/** Foam that moves away from the shore and fades. It is invisible along the northern coast. */
const foam = (phase) =>
  path(shore(3 + phase * 2.4), 'none', {
    stroke: down('#FFFFFF00', '#FFFFFF', '#FFFFFF'),
    'stroke-width': 2.8 - phase * 0.4,
    opacity: 0.95 - phase * 0.22,
  });

/**
 * Adding `index` to the phase keeps the waves out of step. The second wave starts 1.8 units to the
 * right, and is back at 0 in the last phase. All waves lie in the two southern areas, so the
 * western and eastern parts cut them off.
 */
const waves = (phase) =>
  [
    [58, 630],
    [116, 648],
    [92, 612],
    [262, 652],
    [318, 632],
    [338, 606],
  ].map(([x, y], index) =>
    line(`M${x - 11 + ((phase + index) % 4) * 1.8} ${y}q4-4 8 0t8 0`, '#fff', 2, {
      opacity: 0.35 + ((phase + index) % 2) * 0.25,
    }),
  );

/** The areas in which the water moves. They leave out the pier, the hill and the bar. */
const WATERS = {
  west: { x: 18, y: 130, width: 34, height: 410 },
  east: { x: 323, y: 130, width: 34, height: 410 },
  'south-west': { x: 18, y: 540, width: 139, height: 128 },
  'south-east': { x: 218, y: 540, width: 139, height: 128 },
};

/**
 * The first list becomes one still picture, and the moving parts follow it. Foam and waves are
 * drawn in coordinates of the whole ground, so each area shifts them back by its own corner; this
 * keeps the foam continuous where two areas meet at y = 540. The waterfall's box lies over the
 * still water in `hill`, which starts at x = 118 - 6 = 112, so move the two together.
 */
export const island = ground(
  [sea(), beach(), finds(), green(), place(hill(), 118, FRONT), place(bar(), 250, FRONT), pier()],
  ...Object.entries(WATERS).map(([name, { x, y, width, height }]) =>
    moving(name, { x, y, width, height }, 280, (phase) =>
      place([foam(phase), waves(phase)], -x, -y),
    ),
  ),
  moving('waterfall', { x: 112, y: 126, width: 24, height: 62 }, 140, fallingWater),
);
