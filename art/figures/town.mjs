// The town: a bakery and grandmother's cottage on a paved street, and sandy paths through a meadow.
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
import { LIGHT_LEAF, bush, flower, tree, tuft } from './plants.mjs';

/**
 * The panes of windows that are dark inside; `LIT` is for those with a light on.
 */
const GLASS = down('#F2FDFF', '#A9DCF2');
const LIT = down('#FFF6D2', '#FFD585');

/**
 * The first box is opaque and fills the whole world, so the meadow has to be drawn before
 * everything else. Each patch of flowers is strewn separately because the patches differ in
 * colour. Yellow petals get an orange second colour, since the usual yellow would hardly show on
 * them.
 */
const meadow = () => [
  box(0, 0, WIDTH, HEIGHT, 0, '#9ADB8F'),
  [
    [92, 296, 64, 34],
    [262, 340, 40, 40],
    [84, 432, 56, 26],
    [300, 486, 50, 22],
    [70, 600, 48, 30],
  ].map(([x, y, rx, ry]) => oval(x, y, rx, ry, glow('#B9EEA8', '#B9EEA8b0', '#B9EEA800'))),
  strewn(
    [
      [70, 285, 40, 22, 5],
      [120, 320, 26, 14, 3],
      [245, 305, 14, 26, 3],
      [338, 300, 10, 40, 4],
      [70, 425, 40, 20, 5],
      [240, 385, 18, 18, 3],
      [335, 430, 10, 40, 4],
      [262, 488, 44, 12, 4],
      [60, 590, 34, 30, 6],
    ],
    () => tuft('#70C57B'),
    5,
  ),
  [
    ['#FFFFFF', 52, 296, 22, 16, 6],
    ['#FFFFFF', 244, 372, 14, 14, 4],
    ['#FFFFFF', 44, 606, 16, 12, 5],
    ['#FF9DB0', 112, 292, 20, 12, 5],
    ['#FF9DB0', 334, 398, 9, 18, 5],
    ['#FF9DB0', 90, 622, 18, 9, 5],
    ['#FFE26B', 240, 318, 12, 14, 5],
    ['#FFE26B', 62, 432, 22, 12, 6],
    ['#FFE26B', 318, 496, 18, 8, 4],
    ['#B9A4F7', 336, 272, 8, 12, 4],
    ['#B9A4F7', 112, 440, 14, 12, 4],
    ['#B9A4F7', 232, 492, 20, 7, 4],
  ].map(([petals, ...patch], index) =>
    strewn([patch], () => flower(petals, petals === '#FFE26B' ? '#F59A3C' : '#FFC93C'), 20 + index),
  ),
];

/**
 * The two side paths begin on the main one, so that they join without a gap. The upper ends at y =
 * 240 lie within the street and the lower end at (186, 530) within the parking area. Both are
 * paved later and cover these ends.
 */
const paths = () => [
  ways(
    [
      'M204 240C204 296 178 318 176 372C174 420 172 470 186 530',
      'M176 380C150 392 110 382 66 362',
      'M174 446C214 462 284 456 298 410C310 368 286 330 292 240',
    ],
    44,
    ['#7CC97C', '#E6CB98', '#F7E6BF'],
  ),
  strewn(
    [
      [186, 330, 8, 40, 5],
      [174, 460, 8, 40, 4],
      [110, 382, 40, 5, 4],
      [250, 452, 30, 6, 4],
      [296, 350, 7, 50, 5],
    ],
    () => oval(0, 0, 2.6, 1.7, '#E3C794'),
    3,
  ),
];

/**
 * A paved area with the outline `shape`. The other parameters are a box around that shape, which gets filled
 * with stones.
 */
function paved(shape, left, top, width, height) {
  // The stones are laid in rows from the left, each with a random length and tone, and `clipped`
  // cuts them to the outline at the end. The box therefore has to enclose the shape completely, or
  // a part without stones would remain.
  const random = dice(9);
  const tones = ['#E9ECF5', '#E3E7F1', '#EEF0F8', '#E8E6F3'];
  const stones = [];
  // Rows are 10.4 apart and stones 9.1 high, which leaves a joint of 1.3. The street, 58 high,
  // gets six rows, and the last one is cut off.
  for (let row = 0; row * 10.4 < height; row++) {
    // Odd rows start 9 further left, so that the joints of neighbouring rows don't all line up.
    // The step is at the end of the body, because it is the random length of the stone.
    for (let x = left - (row % 2) * 9; x < left + width;) {
      // From 16 to just under 25, including the joint of 1.3 that is taken off when the stone is
      // drawn.
      const length = 16 + random() * 9;
      const tone = tones[Math.floor(random() * tones.length)];
      stones.push(box(x.toFixed(1), top + row * 10.4, (length - 1.3).toFixed(1), 9.1, 2.6, tone));
      x += length;
    }
  }
  // From bottom to top: two copies of the outline, 5 and 3 lower, form the edge of the slab. Then
  // come the white border and the grey ground that shows in the joints, with the stones on it.
  return [
    place(path(shape, '#6FBC78'), 0, 5),
    place(path(shape, '#A9B2CC'), 0, 3),
    path(shape, '#F7F8FC', { stroke: '#F7F8FC', 'stroke-width': 4 }),
    clipped(shape, box(left, top, width, height, 0, '#D5DAE8'), stones),
  ];
}

/**
 * The outline reaches from x = 18 to 357 and from y = 190 to 246. The box is one or two units
 * larger on each side.
 */
const street = () =>
  paved('M46 190H329A28 28 0 0 1 329 246H46A28 28 0 0 1 46 190Z', 16, 189, 343, 58);

/**
 * The bay is open at the top and 128 wide, a little more than the four cells (125 units) of the
 * taxi in `things`. Its middle is x = 254, where the word is centred.
 */
const parking = () => [
  paved('M118 573A116 49 0 0 1 350 573A116 49 0 0 1 118 573Z', 116, 521, 238, 104),
  line('M190 544V600H318V544', '#fff', 4, { opacity: 0.95 }),
  words('TAXI', 254, 613, 12, '#F5A623', { centred: true }),
];

/**
 * The trees stand 4 units higher than the houses, so they seem to be further back. `undefined`
 * selects the usual leaf colour of `tree`.
 */
const grove = () =>
  [
    [46, 1],
    [72, 1.2],
    [192, 1.12],
    [216, 0.86],
    [330, 1.1],
    [339, 0.8],
  ].map(([x, size], index) => place(tree(index % 2 ? LIGHT_LEAF : undefined), x, FRONT - 4, size));

/** Bushes around the meadow, where the world ends. */
const hedge = () => [
  [
    [27, 290, 18],
    [26, 322, 14],
    [27, 470, 16],
    [349, 330, 16],
    [348, 456, 18],
    [350, 484, 13],
  ].map(([x, y, width], index) => place(bush(width, index % 2 ? LIGHT_LEAF : undefined), x, y)),
  Array.from({ length: 11 }, (_, index) =>
    place(
      bush(index % 3 ? 38 : 31, index % 2 ? LIGHT_LEAF : undefined),
      38 + index * 30,
      664 - (index % 2) * 3,
    ),
  ),
  strewn(
    [[188, 655, 140, 7, 26]],
    (index) => circle(0, 0, 2.3, ['#fff', '#FFB3C1', '#FFE26B'][index % 3]),
    8,
  ),
];

/** A roof seen from the front and slightly from above. Its lower edge is at y = 0. */
const roof = (width, height, fill, { rows = 4, lean = 12 } = {}) => {
  // The roof is centred on x = 0, and each side leans inwards by `lean` towards the top.
  const half = width / 2;
  // About 12 units for a tile, adjusted so that a whole number fits the lower edge: a roof 158
  // wide has 13 tiles of 12.15.
  const step = width / Math.round(width / 12);
  return [
    path(
      `M${-half} -4L${-half + lean} ${-height + 4}Q${-half + lean + 1} ${-height} ${-half + lean + 6} ${-height}H${half - lean - 6}Q${half - lean - 1} ${-height} ${half - lean} ${-height + 4}L${half} -4Q${half} 1 ${half - 5} 1H${-half + 5}Q${-half} 1 ${-half} -4Z`,
      fill,
    ),
    Array.from({ length: rows - 1 }, (_, row) => {
      // Lines divide the height evenly, without one at the lower edge. For a height of 44 and four
      // rows they are at -11, -22 and -33.
      const y = (-height * (row + 1)) / rows;
      // Follows the slanting side and keeps 3 units away from it. With a lean of 12 and four rows
      // this gives 6, 9 and 12.
      const inset = (lean * (row + 1)) / rows + 3;
      // Every second row is shifted by half a tile, as on a real roof.
      const start = -half + inset + (row % 2 ? step / 2 : 0);
      // Whole tiles only, so that no arc crosses the right side. The lowest row of the bakery has
      // 146 units for tiles of 12.15, which makes 12.
      const count = Math.floor((half - inset - start) / step);
      return line(
        `M${start.toFixed(1)} ${y.toFixed(1)}${`q${(step / 2).toFixed(2)} 5 ${step.toFixed(2)} 0`.repeat(count)}`,
        '#14264A',
        1.5,
        { opacity: 0.13 },
      );
    }),
    line(`M${-half + lean + 6} ${-height + 2.5}H${half - lean - 6}`, '#fff', 3, { opacity: 0.4 }),
  ];
};

/** A window with glazing bars. `windowBox` adds the flowers below it. */
const window = (x, y, width, height, glass = GLASS) => [
  box(x - 3, y - 3, width + 6, height + 6, 5, '#fff'),
  box(x, y, width, height, 3, glass),
  line(`M${x + width / 2} ${y}V${y + height}M${x} ${y + height / 2}H${x + width}`, '#fff', 2),
];
/**
 * One flower for every 5 units, with the colours in turn: a width of 29 gives five flowers. The
 * box comes last and hides the lower part of the leaves.
 */
const windowBox = (x, y, width, colors) => [
  Array.from({ length: Math.floor(width / 5) }, (_, index) => [
    circle(x + 3 + index * 5, y - 1, 3.2, '#4DBB7E'),
    circle(x + 3 + index * 5, y - 3.4, 2.3, colors[index % colors.length]),
  ]),
  box(x - 1, y, width + 2, 6, 2.5, down('#D58A5C', '#B56C42')),
];

const awning = (width, height, color) => {
  // Whole stripes of about 12 units. A width of 146 gives 12 of them, so one end is coloured and
  // the other white.
  const count = Math.round(width / 12);
  const step = width / count;
  return Array.from({ length: count }, (_, index) => {
    const x = -width / 2 + index * step;
    // The foot of a stripe moves outwards by 6% of its distance from the middle, about 4 units for
    // the outermost ones. This makes the awning look as if it came forward.
    const lean = (x + step / 2) * 0.06;
    // The arc is as wide as the stripe, so it forms a half oval that hangs below `height`, by
    // about 5 units at the bakery.
    return path(
      `M${x} 0H${x + step}L${x + step + lean} ${height}A${step / 2} ${step / 2.4} 0 0 1 ${x + lean} ${height}Z`,
      index % 2 ? down('#FFFFFF', '#F1E9E4') : down(color[0], color[1]),
    );
  });
};

/** The bakery, which stands on (0, 0) like the cottage. */
const bakery = () => [
  shade(0.3, box(-74, -8, 160, 16, 6, '#2A3566')),
  box(36, -140, 17, 34, 3, across('#E9A178', '#C9764E')),
  box(33, -143, 23, 7, 3, '#F6C3A0'),
  box(-70, -84, 140, 84, 5, down('#FFF4E0', '#FBDDB2')),
  box(-70, -7, 140, 7, 2, '#D59C6D'),
  // The shop window with the day's bread.
  box(-63, -50, 78, 39, 6, '#A9683F'),
  box(-59.5, -46.5, 71, 32, 3.5, LIT),
  [
    ['bread', -47],
    ['croissant', -24],
    ['baguette-bread', -1],
  ].map(([name, x]) => thing(name, x, -25, 21)),
  box(-63, -14, 78, 5, 2.5, '#C98455'),
  path('M-56-46H-46L-58-20V-44Z', '#fff', { opacity: 0.45 }),
  // The door.
  box(30, -56, 34, 56, 6, '#fff'),
  box(33, -53, 28, 53, 4, down('#2CC7B6', '#12928F')),
  box(38, -47, 18, 22, 4, GLASS),
  circle(56, -18, 2, '#FFE36B'),
  box(27, -3, 40, 6, 3, '#E8EBF4'),
  shade(0.25, box(-68, -58, 136, 6, 2, '#6B3A1E')),
  place(awning(146, 17, ['#FF8F73', '#F0644A']), 0, -76),
  place(roof(158, 44, down('#FF9F7D', '#E65F42')), 0, -75),
  // The sign stands on the edge of the roof.
  shade(0.3, box(-47, -98, 100, 24, 8, '#5E1F14')),
  box(-52, -103, 104, 26, 9, down('#4B6398', '#253255'), {
    stroke: '#FFE7B8',
    'stroke-width': 2.4,
  }),
  thing('croissant', -38, -90, 19),
  words('BAKERY', 9, -84, 16.5, '#FFF8E6', { centred: true }),
];

/**
 * The door begins at x = 0, to the right of the wall's left end at -50. The shade at y = -72 is
 * drawn before the roof and shows below its edge, and the gable has to follow the roof to stand in
 * front of it. The pole at x = 40 carries the flag, which is a moving picture of its own.
 */
const cottage = () => [
  shade(0.3, box(-54, -8, 120, 16, 6, '#2A3566')),
  box(-50, -80, 100, 80, 5, down('#FFFDF4', '#F3E4D0')),
  box(-50, -7, 100, 7, 2, '#B9A0D8'),
  [-48, 42].map((x) => box(x, -78, 6, 72, 2, '#C99268')),
  window(-38, -47, 25, 24, LIT),
  windowBox(-40, -21, 29, ['#FF8FA6', '#fff', '#FFD84D']),
  path('M0 0V-38A16 16 0 0 1 32-38V0Z', '#C99268'),
  path('M3.5 0V-37A12.5 12.5 0 0 1 28.5-37V0Z', down('#FF9F7D', '#E9694A')),
  circle(16, -34, 5.5, GLASS, { stroke: '#fff', 'stroke-width': 2 }),
  circle(24, -17, 2, '#FFE36B'),
  box(-3, -3, 38, 6, 3, '#E8EBF4'),
  shade(0.28, box(-50, -72, 100, 7, 2, '#4B3470')),
  place(roof(122, 52, down('#C3B2FA', '#8D76E6'), { rows: 5, lean: 17 }), 0, -70),
  // A gable in the roof.
  shade(0.25, path('M-17-72V-92L0-108L20-92V-72Z', '#2F1F66')),
  path('M-17-72V-93L0-107L17-93V-72Z', down('#FFFDF4', '#F3E4D0')),
  line('M-21-89L0-107L21-89', '#7C63DB', 6),
  circle(0, -86, 7.5, '#fff'),
  circle(0, -86, 5.2, LIT),
  line('M0-91V-81M-5-86H5', '#fff', 1.6),
  line('M40-118V-146', '#EDE3D4', 3),
  circle(40, -147, 2.8, '#FFD84D'),
];

/**
 * The rails come first, so that the pickets stand in front. There is a picket for every full 8
 * units: three for a width of 24.
 */
const fence = (width) => [
  shade(0.22, box(2, -4, width, 5, 2, '#2A3566')),
  box(0, -14, width, 3.4, 1.7, '#F4EEE4'),
  box(0, -7, width, 3.4, 1.7, '#E6DDCF'),
  Array.from({ length: Math.floor(width / 8) }, (_, index) =>
    path(`M${index * 8 + 2} 0V-17L${index * 8 + 4.5}-20L${index * 8 + 7}-17V0Z`, '#FFFDF8'),
  ),
];

/**
 * Drawn from back to front: trees, then bushes and fence, then the houses. The fence, from x = 194
 * to 218, fills the gap between the two houses.
 */
const houses = () => [
  grove(),
  place(bush(40), 206, FRONT - 2),
  place(fence(24), 194, FRONT),
  place(bush(24, LIGHT_LEAF), 29, FRONT - 1),
  place(bush(24, LIGHT_LEAF), 346, FRONT - 1),
  place(bakery(), 109, FRONT),
  place(cottage(), 281, FRONT),
];

/**
 * Puffs of smoke that rise from a chimney. After four pictures, each puff has reached the place of the next
 * one, so the loop has no jump.
 */
const smoke = (phase) =>
  [0, 1, 2].map((puff) => {
    // How much of its way a puff has covered, from 0 to just under 1. At phase 0 the puffs are at
    // 0, 1/3 and 2/3, and each phase adds 1/12.
    const risen = (puff + phase / 4) / 3;
    // A puff grows as it rises. Its opacity is zero at the start, peaks at about 0.71 after a
    // sixth of the way and has sunk to 0.07 in the last picture, so nobody sees it vanish and
    // start again.
    return circle(
      (12 + Math.sin(risen * 6) * 3 + risen * 7).toFixed(1),
      (42 - risen * 34).toFixed(1),
      (3 + risen * 5.5).toFixed(1),
      '#fff',
      { opacity: (0.85 * Math.min(1, risen * 6) * (1 - risen)).toFixed(2) },
    );
  });

const flag = (phase) => {
  // The swing grows from nothing at the pole to 2.4 units at the free end, so the flag stays
  // attached. A phase is a quarter of a turn, and phase 4 would look like phase 0. The result is
  // text, so it has to become a number again before it is added.
  const wave = (x) =>
    (Math.sin((x / 24) * 6.3 - (phase * Math.PI) / 2) * (x / 24) * 2.4).toFixed(1);
  const edge = [0, 4, 8, 12, 16, 20, 24];
  const top = edge.map((x) => `${x} ${3 + x / 8 + Number(wave(x))}`);
  // Reversed, because the outline runs out along the top and back along the foot. The flag narrows
  // from 15 units at the pole to 9 at its end.
  const foot = edge.map((x) => `${x} ${18 - x / 8 + Number(wave(x))}`).reverse();
  return [
    path(`M${[...top, ...foot].join('L')}Z`, across('#FFB08A', '#F26F4C'), {
      stroke: '#F26F4C',
      'stroke-width': 1,
      'stroke-linejoin': 'round',
    }),
    circle(10, 10.5 + Number(wave(10)), 3, '#FFF3D0'),
  ];
};

/**
 * The order is from back to front, and the paving has to follow the paths whose ends it covers.
 * The boxes of the smoke and the flag are in the world's units and don't follow the houses. The
 * flag's x = 321 is the cottage's 281 plus the pole's 40, and the smoke starts over the bakery's
 * chimney. If a house moves, its box has to move too.
 */
export const town = ground(
  [meadow(), paths(), street(), parking(), hedge(), houses()],
  moving('smoke', { x: 140, y: 2, width: 32, height: 46 }, 240, smoke),
  moving('flag', { x: 321, y: 41, width: 28, height: 22 }, 180, flag),
);
