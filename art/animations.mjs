// Makes the app's vector animations: `node art/animations.mjs [names]`.
// `animations-sheet.mjs` shows them frame by frame.
import { fileURLToPath } from 'node:url';

import {
  firework,
  giftBox,
  giftLid,
  hand,
  heart,
  letterTile,
  livingQuibo,
  ripple,
  star,
  twinkle,
} from './animations-cast.mjs';
import { animation, keys, part, rounds, save, swing } from './animations-kit.mjs';
import { plans } from './animations-plans.mjs';
import { COLORS, ball, box, circle, down, glow, line, oval, path, slant } from './kit.mjs';
import { rewards } from './rewards/index.mjs';

const FOLDER = fileURLToPath(new URL('../src/assets/animations/', import.meta.url));
const { teal, mint, navy, yellow, amber, coral, lilac, white } = COLORS;

/** The icon of a record button: a white microphone between bars that rise and fall. */
function mic() {
  const length = 36;
  // The box is centred on y = 32, which is also the pivot, so a bar grows and shrinks evenly up
  // and down. One that is 14 high shrinks to 14 * 0.3 = 4.2.
  const level = (x, height, phase) =>
    part(box(x - 2, 32 - height / 2, 4, height, 2, white), {
      pivot: [x, 32],
      scale: swing(length, [1, 0.3], [1, 1], { times: 2, phase }),
    });
  const stand = line(
    'M20 29C20 37 25 42 32 42C39 42 44 37 44 29M32 42V50M25.500 50H38.500',
    white,
    3.6,
  );
  // The four phases differ, so no two bars peak together: a swing lasts 18 frames, and the bars
  // are at full height at the frames 9, 0, 4.5 and 13.5 from left to right. The capsule's pivot is
  // at its lower end, so it swells upwards and keeps its place in the stand.
  return animation(
    64,
    64,
    length,
    [level(5, 14, 0), level(12.5, 26, 2), level(51.5, 26, 1), level(59, 14, 3)],
    stand,
    part(box(25, 11, 14, 25, 7, white), {
      pivot: [32, 36],
      scale: swing(length, [1, 1], [1.06, 1.08], { times: 2 }),
    }),
  );
}

function dots(color) {
  const length = 36;
  // Each dot starts 5 frames after the one before it, and is brightest at the top of its hop. The
  // last one starts at 12 and lands at 25, which leaves a pause of 11 frames before the loop
  // begins again.
  const hop = (index) => {
    const from = 2 + index * 5;
    return part(circle(12 + index * 18, 18, 5, color), {
      shift: keys(
        [0, [0, 0]],
        [from, [0, 0]],
        [from + 6, [0, -8]],
        [from + 13, [0, 0]],
        [length, [0, 0]],
      ),
      opacity: keys([0, 0.45], [from, 0.45], [from + 6, 1], [from + 13, 0.45], [length, 0.45]),
    });
  };
  return animation(60, 30, length, [0, 1, 2].map(hop));
}

function celebration() {
  const length = 66;
  return animation(
    170,
    250,
    length,
    part(firework(74, [coral, yellow], 0, length), { shift: [72, 84] }),
    part(firework(56, [teal, lilac], 13, length), { shift: [112, 158] }),
    part(firework(46, [yellow, mint], 28, length), { shift: [50, 188] }),
    twinkle(146, 44, 12, amber, 12, length),
    twinkle(22, 140, 10, teal, 24, length),
    twinkle(126, 66, 11, coral, 40, length),
    twinkle(104, 222, 10, lilac, 44, length),
  );
}

function speaker() {
  const length = 66;
  // `side` is -1 or 1 and mirrors the arc. The arc dims to 0.15 and recovers within 20 frames. The
  // outer pair begins 6 frames after the inner one, so the dip seems to travel away from the head.
  const sound = (side, reach, from) =>
    part(line(`M${side * reach}-16Q${side * (reach + 11)} 2 ${side * reach} 20`, amber, 5), {
      opacity: keys([0, 1], [from, 1], [from + 9, 0.15], [from + 20, 1], [length, 1]),
    });
  return animation(
    200,
    200,
    length,
    part([livingQuibo({ face: 'speaking', pose: 'head', length, talks: true })], {
      shift: swing(length, [100, 116], [100, 113], { times: 2 }),
      scale: 0.95,
    }),
    part([sound(-1, 74, 4), sound(1, 74, 4), sound(-1, 87, 10), sound(1, 87, 10)], {
      shift: [100, 112],
      scale: 0.95,
    }),
  );
}

/** A magnifying glass moves over a page. The page is white because the app shows it on green. */
function magnifyingGlass() {
  const length = 90;
  const row = (y, width, color) => box(52, y, width, 7, 3.5, color);
  const page = [
    box(36, 18, 104, 134, 14, down(white, '#E9FAF6')),
    circle(57, 41, 9, COLORS.sky),
    box(74, 33, 46, 7, 3.5, '#BFE9E3'),
    box(74, 45, 28, 6, 3, '#DDF3F0'),
    row(68, 72, '#D5EEEA'),
    row(84, 58, '#D5EEEA'),
    row(100, 66, '#D5EEEA'),
    row(116, 40, '#D5EEEA'),
  ];
  // The centre of the lens is the origin, and the handle comes first so that the lens covers its
  // end. The last two digits of the lens colours are their opacity (90 is 144 / 255, or 0.56), so
  // the page and the star show through.
  const glass = [
    line('M20 20L45 45', navy, 13),
    line('M25 25L43 43', amber, 7),
    circle(0, 0, 29, glow('#FFFFFF90', '#D9FBFF90', '#8FE6F0A0')),
    circle(0, 0, 29, 'none', { stroke: navy, 'stroke-width': 7 }),
    line('M-17-7Q-13-16-4-18', white, 4.5),
  ];
  // The glass moves on an oval because its two directions are in nested parts, a quarter of a
  // swing apart. Its centre goes from [87, 60] to [104, 84], [87, 108], [70, 84] and back. A
  // single `shift` with both directions would move it along a straight line. The star comes before
  // the glass, so the lens passes over it.
  return animation(
    176,
    176,
    length,
    part(page, { pivot: [88, 90], turn: swing(length, -3, 1) }),
    part(star(yellow), { shift: [116, 119], scale: swing(length, 0.9, 1.25, { times: 2 }) }),
    part(
      part(glass, {
        shift: swing(length, [0, -24], [0, 24], { phase: 0 }),
        turn: swing(length, -5, 6),
      }),
      { shift: swing(length, [70, 84], [104, 84], { phase: 1 }) },
    ),
    twinkle(26, 44, 8, yellow, 20, length),
    twinkle(152, 60, 7, white, 56, length),
  );
}

/**
 * A trophy on a green platform, on which the app shows white text. There is room above the cup, so that the
 * rays behind it can fade.
 */
function trophy() {
  const length = 120;
  // Each ray is a triangle from the centre that covers 0.44 of its twelfth of the circle, about 13
  // of 30 degrees. The first one has a corner at -0.22 * 30 = -6.6 degrees, which gives "149.0
  // -17.2".
  const rays = Array.from({ length: 12 }, (_, index) => {
    const at = (turn, far) =>
      [Math.cos, Math.sin]
        .map((f) => (f(((index + turn) / 12) * 2 * Math.PI) * far).toFixed(1))
        .join(' ');
    return `M0 0L${at(-0.22, 150)}L${at(0.22, 150)}Z`;
  });
  const gold = down('#FFF0A0', yellow, amber);
  // The foot of the cup ends at y = 26 + 18 = 44. That is the pivot of the part below, so the cup
  // squashes and stretches without leaving the platform. If the foot changes, the pivot has to
  // follow.
  const cup = [
    line('M-34-58C-62-60-58-20-25-18M34-58C62-60 58-20 25-18', amber, 9),
    path('M-38-68H38C38-30 28-4 0-4C-28-4-38-30-38-68Z', gold),
    box(-43, -75, 86, 13, 6.5, down('#FFF6C4', '#FFDF3D')),
    path('M-8-8H8L12 20H-12Z', amber),
    box(-26, 16, 52, 12, 5, gold),
    box(-34, 26, 68, 18, 6, down('#34457A', navy)),
    line('M-25-52Q-24-32-15-20', '#FFFBE0', 5.5),
  ];
  // The rays turn by 30 degrees per loop, exactly the distance from one ray to the next, so the
  // jump back can't be seen. The cup rests until frame 50, wobbles and is at rest again from 80
  // on.
  const scene = [
    part(path(rays.join(''), glow('#FFE98A90', '#FFE98A00')), {
      shift: [187.5, 76],
      turn: rounds(length, 0, 30),
    }),
    [
      path(
        'M34 130H341V276C341 294 329 304 311 304H64C46 304 34 294 34 276Z',
        down(teal, '#0E8F8F'),
      ),
      box(26, 120, 323, 20, 10, down('#5FEBD0', mint)),
    ],
    part(
      [cup, part(star(white), { shift: [0, -38], scale: swing(length, 1, 1.25, { times: 3 }) })],
      {
        pivot: [0, 44],
        shift: [187.5, 79],
        scale: keys(
          [0, [0.92, 0.92]],
          [50, [0.92, 0.92]],
          [56, [0.98, 0.85]],
          [64, [0.88, 0.98]],
          [72, [0.94, 0.9]],
          [80, [0.92, 0.92]],
          [length, [0.92, 0.92]],
        ),
      },
    ),
    twinkle(110, 46, 13, yellow, 8, length),
    twinkle(272, 34, 11, white, 34, length),
    twinkle(262, 88, 9, yellow, 62, length),
    twinkle(96, 94, 9, coral, 86, length),
  ];
  // This puts the centre of the rays at y = 76 + 74 = 150. They reach 150 units, so they have
  // faded out just where the picture ends.
  return animation(375, 384, length, part(scene, { shift: [0, 74] }));
}

/** The pulsing disc behind the white number of the selected level. */
function levelActive() {
  const length = 60;
  // A ring starts with a radius of 31 * 0.72 = 22.3, hidden under the disc of 24, and is fully
  // transparent when it has grown to 31. That hides its jump back to the start.
  const ring = (at) =>
    part(circle(32, 32, 31, mint), {
      pivot: [32, 32],
      scale: rounds(length, 0.72, 1, at),
      opacity: rounds(length, 0.5, 0, at),
    });
  // The second ring is half a round behind: it begins at a scale of 0.86 and an opacity of 0.25,
  // so there is one on its way out at any time.
  return animation(
    64,
    64,
    length,
    ring(0),
    ring(length / 2),
    part(
      [
        circle(32, 32, 24, slant(mint, teal)),
        oval(24, 19, 9, 4, white, { opacity: 0.28, transform: 'rotate(-28 24 19)' }),
      ],
      {
        pivot: [32, 32],
        scale: swing(length, 1, 1.05, { times: 2 }),
      },
    ),
  );
}

/** A hand that taps at each of the frames in `taps`. */
function tappingHand(size, { taps, length }) {
  // The hand speeds up towards the tap, rests for 3 frames and slows down on its way back. `keys`
  // throws if the stops overlap, so the first tap may not come before frame 7, taps need 17 frames
  // between them, and the last one has to be 10 frames before `length`. With 14 and 32, the hand
  // is back at 24 and leaves again at 25.
  const stops = taps.flatMap((at) => [
    [at - 7, [12, 16]],
    [at, [0, 0], 'leave'],
    [at + 3, [0, 0]],
    [at + 10, [12, 16], 'arrive'],
  ]);
  const press = taps.flatMap((at) => [
    [at - 2, 1],
    [at + 1, 0.93],
    [at + 7, 1],
  ]);
  // The drawing is laid out for 172 units and scaled to `size`. The tap lands at 0.36 and 0.34 of
  // the size, at [72, 68] for 200, which leaves room for the hand to the lower right. The ripples
  // come first, so the hand covers them.
  return animation(
    size,
    size,
    length,
    part(
      [
        taps.map((at) => ripple(36, teal, 6, at, at + 20, length)),
        taps.map((at) => ripple(22, yellow, 5, at + 3, at + 18, length)),
        part(part(hand, { turn: -18, scale: keys([0, 1], ...press, [length, 1]) }), {
          shift: keys([0, [12, 16]], ...stops, [length, [12, 16]]),
        }),
      ],
      { shift: [size * 0.36, size * 0.34], scale: size / 172 },
    ),
  );
}

/** Marks the place where the learner has tapped, for half a second. */
function tap() {
  const length = 15;
  return animation(
    90,
    90,
    length,
    part(
      [
        part(circle(0, 0, 40, mint), {
          scale: keys([0, 0.2], [length, 1, 'arrive']),
          opacity: keys([0, 0.4], [length, 0, 'linear']),
        }),
        ripple(38, teal, 5, 1, length, length),
        part(circle(0, 0, 9, ball(white, '#BDF5E8')), {
          scale: keys([0, 1], [5, 0.75], [length, 1]),
          opacity: keys([0, 1], [9, 1], [length, 0.4]),
        }),
      ],
      { shift: [45, 45] },
    ),
  );
}

/** Stars that burst from a round button when it is pressed. Plays once. */
function starBurst() {
  const length = 30;
  const rings = [white, yellow, mint].map((color, index) =>
    ripple(26 + index * 8, color, 5 - index, index * 3, 18 + index * 4, length),
  );
  // The stars fly further sideways than up and down, because the picture is wider than it is high.
  // An angle of -0.1 with a reach of 36 ends at about [44.8, -3.6]; negative angles go up.
  const thrown = (fill, size, reach, angles) =>
    angles.map((angle, index) => {
      const [x, y] = [Math.cos(angle) * reach * 1.25, Math.sin(angle) * reach];
      const at = index * 0.7;
      // The size is 0 at both ends, so nothing is left when the burst is over. For the first star
      // `at` is 0, which gives two stops at frame 0, and `keys` keeps the later one. After its
      // flight a star sinks by 5 units.
      return part(star(fill), {
        shift: keys([0, [0, 0]], [at, [0, 0]], [at + 20, [x, y], 'arrive'], [length, [x, y + 5]]),
        scale: keys([0, 0], [at, 0], [at + 9, size, 'spring'], [length - 7, size], [length, 0]),
        turn: keys([0, 0], [length, 140, 'linear']),
      });
    });
  return animation(
    129,
    98,
    length,
    part(
      [
        rings,
        thrown(yellow, 0.75, 36, [-2.7, -1.9, -0.9, -0.1, 0.9, 2.2]),
        thrown(white, 0.45, 27, [-2.3, -1.4, -0.5, 0.4, 1.6, 2.9]),
      ],
      { shift: [64.5, 49] },
    ),
  );
}

/** A gift that hops once per loop, while its lid springs open. */
function gift() {
  const length = 48;
  const still = [0, 0];
  // The gift crouches until frame 8, is highest at 18 and lands at 27. The lid opens between 13
  // and 20, tilting around its left side, and is shut at 34; the glow follows it. The shadow is
  // outside the hopping part, so it stays on the ground. The last key of each property repeats the
  // first, for the loop.
  return animation(
    100,
    100,
    length,
    oval(50, 92, 30, 4, '#14264A', { opacity: 0.12 }),
    part(
      [
        part(circle(0, -46, 26, glow('#FFF3A0', '#FFE25A80', '#FFE25A00')), {
          opacity: keys([0, 0], [15, 0], [21, 1], [29, 1], [35, 0], [length, 0]),
        }),
        giftBox,
        part(giftLid, {
          pivot: [-32, -42],
          shift: keys(
            [0, still],
            [13, still],
            [20, [2, -6], 'arrive'],
            [28, [2, -5]],
            [34, still, 'leave'],
            [length, still],
          ),
          turn: keys(
            [0, 0],
            [13, 0],
            [20, -13, 'arrive'],
            [28, -10],
            [34, 0, 'leave'],
            [length, 0],
          ),
        }),
      ],
      {
        shift: keys(
          [0, [50, 92]],
          [8, [50, 92]],
          [18, [50, 84], 'arrive'],
          [27, [50, 92], 'leave'],
          [length, [50, 92]],
        ),
        scale: keys(
          [0, [0.88, 0.88]],
          [8, [0.97, 0.76]],
          [16, [0.84, 0.93]],
          [27, [0.88, 0.88]],
          [30, [0.96, 0.79]],
          [36, [0.86, 0.91]],
          [42, [0.88, 0.88]],
          [length, [0.88, 0.88]],
        ),
      },
    ),
    twinkle(17, 30, 7, yellow, 14, length),
    twinkle(84, 26, 8, coral, 18, length),
    twinkle(72, 10, 5, lilac, 22, length),
  );
}

/**
 * Quibo dances on a column of a chart that the app draws. The top of the column has to be 80 units below the
 * top of the animation.
 */
function nudge() {
  const length = 48;
  // `x` is measured from the middle, so multiplying it by 1.25 moves a streamer outwards on either
  // side: 60 becomes 75, and -58 becomes -72.5. `from` may be at most 22, because the fall takes
  // 26 of the 48 frames.
  const streamer = (d, color, x, from) =>
    part(line(d, color, 5), {
      shift: keys(
        [0, [x, 0]],
        [from, [x, 0]],
        [from + 26, [x * 1.25, 26]],
        [length, [x * 1.25, 26]],
      ),
      opacity: keys([0, 0], [from, 0], [from + 4, 1], [from + 14, 1], [from + 26, 0], [length, 0]),
    });
  // Quibo leaps to the left until frame 12 and to the right until 36. The body is flattest at 0
  // and 24, when it lands, and stretched at 6 and 30. The pivot is at y = 60 + 16 = 76 on landing,
  // close to the top of the column.
  return animation(
    180,
    180,
    length,
    [
      [-58, 'M0 0Q6 5 1 10T2 20', coral, 2],
      [-42, 'M0-22Q5-17 1-12T2-4', teal, 12],
      [44, 'M0-22Q-5-17-1-12T-2-4', lilac, 6],
      [60, 'M0 0Q-6 5-1 10T-2 20', yellow, 16],
    ].map(([x, d, color, from]) => part(streamer(d, color, x, from), { shift: [90, 42] })),
    part([livingQuibo({ face: 'cheering', pose: 'cheering', length })], {
      pivot: [0, 60],
      shift: keys([0, [90, 16]], [12, [86, 6]], [24, [90, 16]], [36, [94, 6]], [length, [90, 16]]),
      scale: keys(
        [0, [0.4, 0.36]],
        [6, [0.38, 0.41]],
        [24, [0.4, 0.36]],
        [30, [0.38, 0.41]],
        [length, [0.4, 0.36]],
      ),
      turn: keys([0, 0], [12, -9], [24, 0], [36, 9], [length, 0]),
    }),
    twinkle(34, 26, 9, yellow, 4, length),
    twinkle(148, 20, 8, coral, 24, length),
  );
}

/** Quibo says thank you with a heart. Plays once and stops on its last frame. */
function finishFeedback() {
  const length = 84;
  // The heart is hidden by its scale until `from`, and by its opacity after its flight. `from` +
  // 34 may not pass `length`: the last one starts at 44 and ends at 78 of 84.
  const rising = (x, size, color, from) =>
    part(heart(color), {
      shift: keys(
        [0, [x, 110]],
        [from, [x, 110]],
        [from + 34, [x * 1.3, 24], 'arrive'],
        [length, [x * 1.3, 24]],
      ),
      scale: keys(
        [0, 0],
        [from, 0],
        [from + 10, size, 'spring'],
        [from + 34, size * 0.8],
        [length, size * 0.8],
      ),
      opacity: keys([0, 1], [from + 20, 1], [from + 34, 0], [length, 0]),
    });
  // Quibo's pivot is at y = 150 + 64 = 214, the height of the shadow, so the body grows out of the
  // ground. The jump peaks at frame 20, when the shadow is smallest, and the big heart begins to
  // grow on landing at 30. It ends at 1.9 rather than 0, because the last frame stays on screen.
  return animation(
    240,
    240,
    length,
    part(circle(0, 0, 92, glow('#FFF1B8', '#FFF1B800')), {
      shift: [120, 132],
      scale: keys([0, 0], [22, 1.1, 'arrive'], [length, 1]),
    }),
    part(
      [
        rising(-62, 1.3, coral, 26),
        rising(64, 1.1, lilac, 32),
        rising(-34, 0.9, yellow, 38),
        rising(36, 1, coral, 44),
      ],
      {
        shift: [120, 0],
      },
    ),
    part(oval(0, 0, 58, 6, '#14264A', { opacity: 0.14 }), {
      shift: [120, 214],
      scale: keys([0, 0], [12, 1, 'arrive'], [20, 0.8], [30, 1], [length, 1]),
    }),
    part([livingQuibo({ face: 'happy', pose: 'holding', length })], {
      pivot: [0, 64],
      shift: keys(
        [0, [120, 150]],
        [10, [120, 150]],
        [20, [120, 122], 'arrive'],
        [30, [120, 150], 'leave'],
        [length, [120, 150]],
      ),
      scale: keys(
        [0, [0, 0]],
        [10, [1.12, 0.85], 'arrive'],
        [17, [0.94, 1.08]],
        [30, [1, 1]],
        [34, [1.08, 0.92]],
        [42, [1, 1]],
        [length, [1, 1]],
      ),
    }),
    part(heart(down('#FF9E86', '#FF6F61')), {
      shift: [120, 196],
      scale: keys(
        [0, 0],
        [30, 0],
        [42, 2.1, 'spring'],
        [50, 1.8],
        [58, 2.05],
        [66, 1.8],
        [74, 2],
        [length, 1.9],
      ),
    }),
    twinkle(44, 92, 12, yellow, 34, length),
    twinkle(196, 78, 14, amber, 40, length),
    twinkle(182, 178, 9, teal, 50, length),
  );
}

/** Quibo stirs a pot into which letters jump. */
function cooking() {
  const length = 90;
  // Both factors pull the tile towards the pot from either side: one from x = 34 is at 45 at the
  // top of its leap and at 87 when it drops in. At y = 196 it is behind the pot, where it shrinks
  // to nothing, so that the way back to the start isn't seen. `from` may be at most 62, because
  // the last step comes 28 frames later.
  const tile = (name, color, x, from) =>
    part(letterTile(name, color), {
      shift: keys(
        [0, [x, 150]],
        [from, [x, 150]],
        [from + 13, [x * 0.86 + 16, 96], 'arrive'],
        [from + 27, [115 + (x - 115) * 0.35, 196], 'leave'],
        [length, [115, 196]],
      ),
      turn: keys([0, -20], [from, -20], [from + 27, 120, 'linear'], [length, 120]),
      scale: keys(
        [0, 0],
        [from, 0],
        [from + 8, 1, 'spring'],
        [from + 22, 1],
        [from + 27, 0.7],
        [from + 28, 0],
        [length, 0],
      ),
    });
  const steam = (x, from) =>
    part(line('M0 0Q-8-9 0-18T0-36', '#CFEDEA', 6), {
      shift: keys(
        [0, [x, 176]],
        [from, [x, 176]],
        [from + 40, [x, 138], 'linear'],
        [length, [x, 138]],
      ),
      opacity: keys([0, 0], [from, 0], [from + 14, 0.85], [from + 40, 0], [length, 0]),
    });
  const flame = (x, size, phase) =>
    part([path('M0-17C8-8 9-2 7 3C5 8-5 8-7 3C-9-2-3-6 0-17Z', down(yellow, coral))], {
      pivot: [0, 6],
      shift: [x, 256],
      scale: swing(length, [size, size * 0.8], [size * 0.9, size * 1.15], { times: 5, phase }),
    });
  const hat = [
    path('M-25-1C-45-5-42-34-21-31C-15-47 15-47 21-31C42-34 45-5 25-1Z', down(white, '#E3F1F4')),
    box(-27, -7, 54, 15, 5, down(white, '#D5E6EC')),
    line('M-9-12V-5M9-12V-5', '#C9DCE4', 2.6),
  ];
  // The lower end is the origin, so the ladle tilts around the end that is in the pot.
  const ladle = [line('M0 0L20-62', '#C88A57', 7), line('M14-44L20-62', '#E2A974', 7)];
  const pot = [
    line('M44 200H32M186 200H198', navy, 11),
    path('M46 188H184V214C184 238 166 247 146 247H84C64 247 46 238 46 214Z', down('#40558F', navy)),
    line('M62 206V218Q63 230 74 235', '#7E93C8', 5),
    box(38, 180, 154, 15, 7.5, down('#5B72AE', '#34457A')),
  ];
  // The order makes the scene work: the pot comes last and hides the ends of the ladle and of the
  // tiles' leaps. Quibo and the ladle both swing twice per loop from left to right, so the body
  // follows the stirring. The hat is nested in Quibo's part and moves along.
  return animation(
    230,
    276,
    length,
    oval(115, 266, 88, 7, '#14264A', { opacity: 0.1 }),
    [steam(34, 4), steam(196, 26), steam(48, 44)],
    [flame(74, 1, 0), flame(98, 1.25, 2), flame(122, 1.1, 1), flame(148, 1.2, 3)],
    part(
      [
        livingQuibo({ face: 'happy', pose: 'standing', length }),
        part(hat, { shift: [-2, -54], pivot: [0, 0], turn: swing(length, -5, 3, { times: 2 }) }),
      ],
      {
        shift: swing(length, [112, 140], [118, 137], { times: 2 }),
        turn: swing(length, -2, 2, { times: 2 }),
      },
    ),
    part(ladle, {
      shift: swing(length, [128, 192], [164, 192], { times: 2 }),
      turn: swing(length, -6, 12, { times: 2 }),
    }),
    [tile('A', coral, 34, 4), tile('B', teal, 196, 30), tile('C', lilac, 30, 56)],
    pot,
  );
}

/**
 * Shows whether a spoken answer is right: a ring closes and fills with colour, then a tick or a cross pops
 * up. Plays once.
 */
function verdict(name, { color, pale, sign }) {
  const length = 60;
  const middle = { shift: [250, 250] };
  const [size, reach] = [0.96, 180];
  const disc = (fill, more) => circle(0, 0, reach, fill, more);
  // The ring closes until frame 22. The coloured disc and a white one on top of it appear together
  // from 19 on; then the white one shrinks to nothing by 34, so the colour seems to fill the ring
  // from its edge inwards. The sign springs up from 35 to 45, while the pale disc spreads behind
  // it. That disc would be gone only at 64, so it is still faintly there when the animation ends
  // at 60.
  const drawing = animation(
    500,
    500,
    length,
    part(
      [
        part(disc(pale), {
          scale: keys([0, size], [40, size], [50, 1.18]),
          opacity: keys([0, 0], [40, 0], [45, 1], [50, 1], [64, 0]),
        }),
        part(disc('none', { stroke: color, 'stroke-width': 16 }), {
          trim: [0, keys([0, 0], [22, 1])],
          scale: size,
        }),
        part(disc(color), { scale: size, opacity: keys([0, 0], [19, 0], [22, 1]) }),
        part(disc(white, { stroke: color, 'stroke-width': 16 }), {
          scale: keys([0, size], [22, size], [34, 0, 'leave']),
          opacity: keys([0, 0], [19, 0], [22, 1]),
        }),
        part(line(sign, white, 76), { scale: keys([0, 0], [35, 0], [45, 0.46, 'spring']) }),
      ],
      middle,
    ),
  );
  // These come after the spread so that they win over the usual rate: at 50 frames per second the
  // 60 frames take 1.2 seconds instead of 2.
  return { ...drawing, nm: name, fr: 50 };
}

/**
 * The keys are the names of the files and of the command's arguments. The values are functions, so
 * that only the wanted animations are drawn.
 */
const ANIMATIONS = {
  mic,
  dots: () => dots(navy),
  dots_white: () => dots(white),
  finish_task_ailumora: celebration,
  speaker,
  magnifyingGlass,
  trophy,
  level_active: levelActive,
  tap_tap: () => tappingHand(200, { taps: [14, 32], length: 66 }),
  gift,
  nudge_animation: nudge,
  tap,
  star_burst: starBurst,
  tooltip_tap: () => tappingHand(100, { taps: [12], length: 42 }),
  finish_feedback: finishFeedback,
  cooking,
  ...plans,
  CrossAnimation: () =>
    verdict('Cross', {
      color: '#FBAF16',
      pale: '#FADD9A',
      sign: 'M-150-150L150 150M150-150L-150 150',
    }),
  CheckAnimation: () =>
    verdict('Check', { color: '#34C659', pale: '#A8EBB9', sign: 'M-170 10L-50 130L170-120' }),
};

/**
 * The largest allowed sizes of the files, in bytes. Larger files would load noticeably late on a slow
 * connection. `LARGEST_SCENE` is for animations that fill the screen.
 */
const LARGEST = 25_000;
const LARGEST_SCENE = 60_000;

const wanted = process.argv.slice(2);
// Without names, all of them are made. If a reward had the same name as an entry above, it would
// replace it.
for (const [name, make] of Object.entries({ ...ANIMATIONS, ...rewards })) {
  if (wanted.length && !wanted.includes(name)) continue;
  const size = save(`${FOLDER}${name}.json`, make());
  // The file is already written at this point, so one that is too large stays on disk, and the
  // animations after it aren't made.
  if (size > (name in rewards ? LARGEST_SCENE : LARGEST)) {
    throw new Error(`${name} has grown to ${size} bytes`);
  }
  console.log(name, size);
}
