/*
 * Draws a bottle bobbing on a sea that loops without a visible seam. `waves` makes one strip of
 * water, and `messageBottle` stacks four of them, moving in alternating directions, with the
 * bottle between the second and the third. The strips, clouds, gulls and bottle share one
 * `length`, so they return to their starting positions together.
 */
import { twinkle } from '../animations-cast.mjs';
import { part, rounds, swing } from '../animations-kit.mjs';
import { COLORS, ball, box, circle, down, glow, line, path, place } from '../kit.mjs';
import { tree } from '../scenery.mjs';
import { HEIGHT, MIDDLE, WIDTH, drifting, scene, sky } from './ground.mjs';

const { yellow, coral, white } = COLORS;

/**
 * A strip of sea with waves that move by. A wave is `wide` units long, and needs `length` frames for that
 * distance.
 */
function waves(y, { wide, high, colors, length, back = false }) {
  // One wave more than fills the width, because the strip slides by a whole wave. With `wide` =
  // 125 there are 4 waves, 500 units, which still cover 375 after a shift of 125.
  const count = Math.ceil(WIDTH / wide) + 1;
  // `q` draws the crest, and `t` mirrors it into a trough. A curve of this kind rises to half the
  // height of its control point, so `high` = 20 gives crests of 10 units. The commands are
  // relative, which lets the same piece be repeated.
  const crest = Array.from(
    { length: count },
    () => `q${wide / 4} ${-high} ${wide / 2} 0t${wide / 2} 0`,
  ).join('');
  const swell = path(`M0 0${crest}V${HEIGHT - y}H0Z`, down(...colors));
  // The inner part slides sideways and the outer one bobs. In both directions the sideways shift
  // stays between `-wide` and 0, so no gap opens at the left edge, and the start and the end look
  // the same.
  return part(
    part(swell, { shift: rounds(length, 0, 1).map((way) => [(back ? way - 1 : -way) * wide, 0]) }),
    {
      shift: swing(length, [0, y], [0, y + 5], { times: 2, phase: back ? 1 : 3 }),
    },
  );
}

/** A bottle with a letter in it, 210 long, drawn around (0, 0). */
const bottle = [
  circle(0, 10, 92, glow('#FFF3B4', '#FFE88A77', '#FFE88A00')),
  path(
    'M-17-92H17V-62C17-44 42-40 42-10V66C42 84 32 92 16 92H-16C-32 92-42 84-42 66V-10C-42-40-17-44-17-62Z',
    down('#E9FFFACC', '#9FE9E0CC', '#5CCFC6DD'),
  ),
  box(-21, -22, 42, 96, 9, down('#FFF9E4', '#FFE6B0')),
  line('M-11-4H11M-11 10H11M-11 24H4', '#E7BE78', 4),
  path('M0 62C-18 48-14 36-6 38C-2 39 0 43 0 45C0 43 2 39 6 38C14 36 18 48 0 62Z', coral),
  line('M-30-8V58', white, 7, { opacity: 0.75 }),
  line('M31 4V22', white, 4.5, { opacity: 0.5 }),
  box(-21, -72, 42, 10, 5, '#FFFFFF', { opacity: 0.7 }),
  box(-14, -112, 28, 34, 6, down('#E2A974', '#B9784A')),
];

/** A bottle that drifts on the sea. The glowing letter in it represents the learner's daily report. */
export function messageBottle() {
  const length = 120;
  // The wings flap by shrinking only in height, four times while the gull glides across and back
  // once.
  const gull = (x, y, size, phase) =>
    part(line('M-16 3Q-9-8 0 2Q9-8 16 3', white, 4.5), {
      shift: swing(length, [x - 12, y], [x + 12, y - 8], { phase }),
      scale: swing(length, [size, size], [size, size * 0.45], { times: 4 }),
    });
  // The two nearest strips come after the bottle and cover its lower end, which makes it float in
  // the water instead of in front of it. The glints get wider towards the viewer but stay centred
  // on x = 278, below the sun.
  return scene(
    length,
    sky('#CDEFF3', '#E2F6F0', '#FFF0CC', '#FFDDB0'),
    circle(278, 372, 150, glow('#FFF3B8', '#FFE99A66', '#FFE99A00')),
    circle(278, 372, 52, ball('#FFF9D8', '#FFE27A', '#FFC04A')),
    drifting(70, 216, 0.9, length),
    drifting(318, 262, 0.7, length, { phase: 2 }),
    [gull(120, 292, 1, 0), gull(168, 262, 0.7, 2)],
    // A distant island.
    path(
      'M-10 418V394C20 372 60 384 84 366C112 350 136 384 168 404V418Z',
      down('#6FD0C4', '#4DB9B4'),
    ),
    place(tree('#3DB8A6'), 86, 372, 0.7),
    waves(402, { wide: 125, high: 5, colors: ['#8FE0DC', '#4FC3C8'], length, back: true }),
    part(
      [0, 1, 2, 3].map((row) =>
        line(`M${262 - row * 5} ${420 + row * 15}h${32 + row * 10}`, '#FFF3C0', 4, {
          opacity: 0.8,
        }),
      ),
      {
        opacity: swing(length, 0.9, 0.35, { times: 3 }),
      },
    ),
    waves(478, { wide: 187.5, high: 15, colors: ['#4FCBCB', '#2BAEB6'], length }),
    part(
      part(part(bottle, { turn: swing(length, 16, 27, { times: 2, phase: 1 }), scale: 1.22 }), {
        shift: swing(length, [0, 6], [0, -10], { times: 2 }),
      }),
      { shift: [MIDDLE + 4, 526] },
    ),
    [
      twinkle(112, 470, 16, white, 10, length),
      twinkle(278, 520, 14, yellow, 46, length),
      twinkle(240, 424, 12, white, 84, length),
    ],
    waves(606, { wide: 125, high: 17, colors: ['#2FB9BE', '#178E9C'], length, back: true }),
    waves(682, { wide: 187.5, high: 20, colors: ['#1FA3AC', '#0F6F85'], length }),
  );
}
