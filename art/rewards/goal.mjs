/*
 * Builds one of two animations of the goal from `isReached`: Quibo calling a sun that only peeps
 * up, or the full sunrise with rays, lamps and confetti. `goal` prepares the movements first, and
 * `scene` then stacks them with the landscape from back to front. In the unreached version, the
 * sun, voice, mouth, arm and hops take their frames from `calls`, which keeps them in step. The
 * lamps and confetti are built by helpers that get their timing from `goal`.
 */
import { actor } from '../animations-actor.mjs';
import { twinkle } from '../animations-cast.mjs';
import { keys, part, rounds } from '../animations-kit.mjs';
import { COLORS, ball, box, circle, dice, down, glow, line, oval, path, place } from '../kit.mjs';
import { hills, rays, tree } from '../scenery.mjs';
import { HEIGHT, MIDDLE, WIDTH, drifting, scene, sky } from './ground.mjs';

const { mint, yellow, amber, coral, lilac, white } = COLORS;

const SUN = circle(0, 0, 64, ball('#FFF6C2', '#FFD94A', '#FFB02E'));

/**
 * Ten lamps on a string, one for each minute of the day's goal. `lit` returns the opacity of a lamp's light.
 */
const lamps = (lit) => {
  const places = Array.from({ length: 10 }, (_, index) => {
    const x = 24 + index * 36.4;
    // A parabola that sags by about 30 in the middle: the first lamp (x = 24) hangs at y ≈ 712.2,
    // the sixth (x = 206) at y ≈ 741.6. It has to follow the curve of the string below, so that
    // the string keeps passing through the caps of the lamps.
    return [x, 712 + 30 * (1 - ((x - MIDDLE) / 164) ** 2)];
  });
  // The unlit bulbs are always drawn, with the light as a separate part on top, so a lamp at
  // opacity 0 still shows its glass.
  return [
    line(`M-6 690Q${MIDDLE} 778 381 690`, '#0D7F80', 3),
    places.map(([x, y], index) => [
      part([box(-4, -13, 8, 8, 2.5, '#0D7F80'), circle(0, 2, 9, down('#BCE6E4', '#8CCBCB'))], {
        shift: [x, y],
      }),
      part(
        [
          circle(0, 2, 27, glow('#FFF0A8', '#FFE27A66', '#FFE27A00')),
          circle(0, 2, 9.5, ball('#FFFBE0', '#FFDE4A', '#FFB52E')),
        ],
        {
          shift: [x, y],
          opacity: lit(index),
        },
      ),
    ]),
  ];
};

const CONFETTI = [yellow, coral, lilac, mint, white];
/** Confetti that shoots up from (0, 0) and floats down. */
function scraps(count, from, length, [width, height]) {
  // The seed depends only on `count` and `from`. The draws below share one sequence, so adding or
  // reordering a `random()` call changes the whole scatter.
  const random = dice(count * 7919 + from * 104729);
  return Array.from({ length: count }, (_, index) => {
    const [start, x] = [from + random() * 8, (random() * 2 - 1) * width];
    const top = -height * (0.45 + random() * 0.55);
    // A scrap flies for 58 frames unless the animation ends first. With `from` = 20 and `length` =
    // 90, `start` lies between 20 and 28 and `end` between 78 and 86, so the cap isn't reached.
    // `end` must stay well after `start + 14`, or the keys below get out of order.
    const end = Math.min(length, start + 58);
    return part(
      index % 3
        ? box(-3.5, -7, 7, 14, 2.5, CONFETTI[index % 5])
        : circle(0, 0, 5, CONFETTI[index % 5]),
      {
        shift: keys(
          [0, [0, 0]],
          [start, [0, 0]],
          [start + 14, [x * 0.8, top], 'arrive'],
          [end, [x * 1.1, top + 230], 'smooth'],
        ),
        turn: keys([0, 0], [start, 0], [end, (random() * 2 - 1) * 500, 'linear']),
        opacity: keys([0, 0], [start, 1, 'jump'], [end - 14, 1], [end, 0]),
      },
    );
  });
}

/**
 * The pale path comes first, so the trees stand in front of it. Its lower end at y = 690 is
 * covered by the strip of ground that `goal` draws after the grove.
 */
const GROVE = [
  path(
    'M120 372C190 410 60 470 150 520S330 560 250 690H180C240 590 150 570 96 530S60 420 104 372Z',
    down('#FFE9B000', '#FFE9B099', '#FFE9B088'),
  ),
  [
    [338, 560, 1.7, '#5BDCC2'],
    [300, 600, 1.3, '#27A79C'],
    [30, 590, 1.9, '#5BDCC2'],
    [70, 626, 1.35, '#27A79C'],
    [352, 640, 1.5, '#27A79C'],
    [22, 452, 1.1, '#5BDCC2'],
    [358, 446, 1.2, '#27A79C'],
  ].map(([x, y, size, leaf]) => place(tree(leaf), x, y, size)),
];

/**
 * The sun represents the day's goal, and waits behind a hill. Until the goal is reached, Quibo calls the
 * sun, which only peeps out. When the goal is reached, the sun rises.
 */
export function goal({ isReached }) {
  const length = isReached ? 90 : 75;
  const low = [252, 348];
  // The frames at which Quibo calls. The movements around a call run from `at - 6` (the hop and
  // the arm) to `at + 24` (the sun is down again), here 6 to 36 and 37 to 67. To keep the keys in
  // order, calls must be more than 26 frames apart, the first after frame 6 and the last before
  // `length - 24`.
  const calls = [12, 43];
  const rising = isReached
    ? { shift: keys([0, low], [8, [252, 358]], [34, [252, 210], 'spring'], [length, [252, 214]]) }
    : {
        shift: keys(
          [0, low],
          ...calls.flatMap((at) => [
            [at + 4, low],
            [at + 13, [252, 320], 'arrive'],
            [at + 24, low],
          ]),
          [length, low],
        ),
      };
  const call = (at) =>
    [0, 5, 10].map((wait, index) =>
      part(
        line(
          `M${8 + index * 15} ${-13 - index * 7}Q${18 + index * 17} 0 ${8 + index * 15} ${13 + index * 7}`,
          '#FFFFFF',
          5.5,
        ),
        {
          shift: [178, 282],
          turn: 4,
          opacity: keys(
            [0, 0],
            [at + wait, 0],
            [at + wait + 3, 1],
            [at + wait + 12, 0],
            [length, 0],
          ),
        },
      ),
    );
  // Starts and ends almost closed, and tightens 4 frames before a call so that the opening stands
  // out. It is used only while the goal isn't reached.
  const speech = part([oval(0, 21, 12, 11, '#1F2C4D'), oval(0, 26.5, 7.5, 4.5, '#FF8A7A')], {
    pivot: [0, 14],
    scale: keys(
      [0, [0.8, 0.3]],
      ...calls.flatMap((at) => [
        [at - 4, [0.7, 0.2]],
        [at + 2, [1, 1.15], 'arrive'],
        [at + 14, [0.95, 0.9]],
        [at + 19, [0.8, 0.3]],
      ]),
      [length, [0.8, 0.3]],
    ),
  });
  // The order is the depth: the sun must come before the hills to be hidden by them. A version's
  // missing layers are passed as `false`. The rays turn by 30 degrees, which is the distance
  // between two of the 12 rays, so the last position looks like the first.
  return scene(
    length,
    sky('#E9E0FA', '#F6DEEC', '#FFE0CC', '#FFEBC4'),
    isReached &&
      part(box(0, 0, WIDTH, 520, 0, down('#E9E0FA00', '#FFEFB8', '#FFE9A8')), {
        opacity: keys([0, 0], [14, 0], [36, 1], [length, 1]),
      }),
    part(
      [
        part(rays(222, '#FFE27A', 12, 0.9), {
          turn: rounds(length, 0, 30),
          scale: isReached ? keys([0, 0.42], [14, 0.42], [38, 1, 'spring'], [length, 1]) : 0.42,
        }),
        circle(0, 0, 118, glow('#FFE99A', '#FFE99A66', '#FFE99A00')),
        SUN,
      ],
      rising,
    ),
    drifting(46, 200, 0.7, length),
    drifting(330, 238, 0.6, length, { phase: 2 }),
    hills(WIDTH, 312, HEIGHT, down('#C6B5EC', '#DCC8EE'), { seed: 6, swell: 26 }),
    hills(WIDTH, 350, HEIGHT, down('#7FCBD0', '#A7DFD8'), { seed: 12, swell: 18, count: 4 }),
    path(
      `M0 354C70 318 190 322 260 354S350 378 ${WIDTH} 374V${HEIGHT}H0Z`,
      down('#45CDB8', '#1FAFA2', '#159A96'),
    ),
    GROVE,
    path(`M0 660C110 630 270 690 ${WIDTH} 654V${HEIGHT}H0Z`, down('#2DBCAA', '#138F8F')),
    lamps((index) => {
      // When the goal is reached, the lamps light up 3 frames apart and stay on, the last one from
      // frame 45. Otherwise a dimmer light runs along the string: the last lamp starts at frame 55
      // and is out at 73, just before the end at 75.
      const at = isReached ? 14 + index * 3 : 10 + index * 5;
      return isReached
        ? keys([0, 0], [at, 0], [at + 4, 1], [length, 1])
        : keys([0, 0], [at, 0], [at + 6, 0.75], [at + 18, 0], [length, 0]);
    }),
    !isReached && calls.map(call),
    actor({
      at: [120, 338],
      size: 0.98,
      length,
      faces: isReached
        ? [
            [0, 'happy'],
            [14, 'cheering'],
          ]
        : [[0, 'happy']],
      hops: isReached
        ? [
            { from: 12, height: 62, air: 18 },
            { from: 50, height: 34, air: 14 },
          ]
        : calls.map((at) => ({ from: at - 6, height: 12, air: 10 })),
      lifts: isReached
        ? [
            keys([0, 0], [12, -10], [24, 104], [length, 92]),
            keys([0, 0], [12, -10], [24, 104], [length, 92]),
          ]
        : [
            0,
            keys(
              [0, 0],
              ...calls.flatMap((at) => [
                [at - 6, 0],
                [at + 4, 88],
                [at + 14, 80],
                [at + 20, 0],
              ]),
              [length, 0],
            ),
          ],
      mouth: isReached ? undefined : speech,
      blinksAt: isReached ? [] : [68],
    }),
    isReached && [
      part(scraps(20, 20, length, [175, 250]), { shift: [MIDDLE, 390] }),
      twinkle(58, 196, 13, amber, 30, length),
      twinkle(334, 176, 14, white, 40, length),
      twinkle(190, 214, 10, coral, 48, length),
    ],
  );
}
