// The animations for plans that need little, some or much energy, and for a finished plan. The app shows
// them on the plans' background colours. Quibo is in the middle, so that a round frame can show it alone.
import { actor } from './animations-actor.mjs';
import { star, twinkle } from './animations-cast.mjs';
import { animation, keys, part, rounds, swing } from './animations-kit.mjs';
import { COLORS, box, circle, down, line, oval, path } from './kit.mjs';
import { BUSH, CLOUD } from './rewards/ground.mjs';
import { rays } from './scenery.mjs';

const { teal, mint, navy, yellow, amber, coral, lilac, white } = COLORS;
/**
 * `passing` starts scenery at 375 + 60 = 435 and ends it at -60, so a drawing that reaches less
 * than 60 units to either side of its own origin is out of view when it jumps back.
 */
const [WIDTH, HEIGHT] = [375, 130];
const MIDDLE = WIDTH / 2;

const banner = (length, ...parts) => animation(WIDTH, HEIGHT, length, ...parts);
/** A pale disc behind Quibo, which makes it stand out even on green. */
const halo = circle(MIDDLE, 66, 62, white, { opacity: 0.45 });

/** Scenery that passes by: it moves from the right edge to the left one, once per loop. */
const passing = (drawing, y, at, length) =>
  part(drawing, { shift: rounds(length, WIDTH + 60, -60, at).map((x) => [x, y]) });

/** Quibo rests on a cloud. */
function easy() {
  const length = 120;
  // Waits unseen until `from`, then drifts 38 units up and 16 to the right in 50 frames. It is
  // transparent at both ends of the loop, which hides the jump back. `from` + 50 may not pass
  // `length`, or `keys` throws: the later note starts at 62 and is gone at 112 of 120.
  const note = (x, from) =>
    part(line('M0 0V-15Q7-14 8-7', white, 3).concat(oval(-3.5, 0, 4.5, 3.5, white)), {
      shift: keys(
        [0, [x, 52]],
        [from, [x, 52]],
        [from + 50, [x + 16, 14], 'linear'],
        [length, [x + 16, 14]],
      ),
      opacity: keys([0, 0], [from, 0], [from + 12, 1], [from + 36, 1], [from + 50, 0], [length, 0]),
      scale: 0.9,
    });
  // Later parts cover earlier ones. The last cloud is in the same part as Quibo, so both bob
  // together.
  return banner(
    length,
    halo,
    [
      [46, 40, 0.7, 0.5, 0],
      [108, 96, 0.5, 0.35, 2],
      [322, 44, 0.8, 0.5, 2],
      [272, 100, 0.5, 0.35, 0],
    ].map(([x, y, scale, opacity, phase]) =>
      part(path(CLOUD, white, { opacity }), {
        shift: swing(length, [x - 7, y], [x + 7, y], { phase }),
        scale,
      }),
    ),
    part(
      [
        actor({
          at: [0, 29],
          size: 0.53,
          length,
          faces: [[0, 'resting']],
          lifts: [swing(length, 96, 104), swing(length, 4, 12)],
          hasShadow: false,
          lean: -7,
        }),
        part(path(CLOUD, down(white, '#D5F5F0')), { shift: [2, 33], scale: [1.12, 0.8] }),
      ],
      { shift: swing(length, [MIDDLE, 70], [MIDDLE, 64], { times: 2 }) },
    ),
    [note(226, 6), note(238, 62)],
  );
}

/**
 * Two whole turns per loop, so the jump from 720 degrees back to 0 can't be seen.
 */
const wheel = (x, length) =>
  part(
    [
      circle(0, 0, 9.5, white),
      circle(0, 0, 9.5, 'none', { stroke: navy, 'stroke-width': 4 }),
      line('M-6 0H6M0-6V6', '#9FB0CC', 2),
    ],
    {
      shift: [x, 0],
      turn: rounds(length, 0, 720),
    },
  );

/** Quibo rolls along on a scooter. */
function steady() {
  const length = 72;
  const bush = path(BUSH, '#FFFFFF', {
    opacity: 0.4,
  });
  // `at` spreads the scenery over the road. The first cloud, with 20 of 72, begins at 435 - 495 *
  // (1 - 20 / 72) = 77.5, leaves at frame 20, comes back in on the right and ends at 77.5 again.
  return banner(
    length,
    halo,
    passing(path(CLOUD, white, { opacity: 0.55 }), 26, 20, length),
    passing(part(path(CLOUD, white, { opacity: 0.4 }), { scale: 0.7 }), 44, 56, length),
    [passing(bush, 112, 6, length), passing(part(bush, { scale: 0.7 }), 114, 40, length)],
    line('M12 119H363', white, 4, { opacity: 0.7 }),
    part(
      [
        part(line('M-62 60H-82M-58 76H-90M-64 92H-78', white, 4, { opacity: 0.85 }), {
          opacity: swing(length, 1, 0.25, { times: 4 }),
          shift: swing(length, [0, 0], [-5, 0], { times: 4 }),
        }),
        line('M38 98L30 48M22 47H38', navy, 5.5),
        actor({
          at: [-4, 97],
          size: 0.54,
          length,
          faces: [[0, 'happy']],
          lifts: [swing(length, 20, 32, { times: 2 }), 62],
          hasShadow: false,
          lean: swing(length, 4, 8, { times: 2 }),
          blinksAt: [40],
        }),
        line('M-32 99H38', '#2DBBAB', 8),
        part([wheel(-32, length), wheel(40, length)], { shift: [0, 107] }),
      ],
      { shift: swing(length, [MIDDLE, 0], [MIDDLE, -1.6], { times: 6 }) },
    ),
  );
}

/** Quibo rides a rocket. */
function full() {
  const length = 48;
  // The root of the flame is at x = 0, so scaling leaves it on the rocket and stretches the tip to
  // the left. With the phases 0 and 2, one flame is longest while the other is shortest.
  const flame = (size, colors, phase) =>
    part(path('M0-10C-18-13-34-6-44 0C-34 6-18 13 0 10Z', down(...colors)), {
      scale: swing(length, [size, size], [size * 1.35, size * 0.9], { times: 6, phase }),
    });
  // The line runs to the right from its origin, so `wide` has to stay below 60, or its end would
  // still be in view when the streak jumps back. The widest, 54, ends at -6.
  const streak = (y, wide, at) =>
    passing(line(`M0 0H${wide}`, white, 3.4, { opacity: 0.6 }), y, at, length);
  // `turn` runs a quarter of a swing out of step with `shift`: at frame 0 the rocket is at its
  // lowest point but halfway through its tilt, at -7.5 degrees.
  return banner(
    length,
    halo,
    [
      streak(18, 46, 4),
      streak(38, 30, 30),
      streak(86, 40, 16),
      streak(114, 54, 40),
      streak(62, 26, 22),
    ],
    [
      passing(part(star(yellow), { scale: 0.8 }), 30, 14, length),
      passing(part(star(white), { scale: 0.6 }), 104, 34, length),
    ],
    part(
      [
        part([flame(1, [amber, coral], 0), flame(0.6, ['#FFF6C8', yellow], 2)], {
          shift: [-42, 30],
        }),
        actor({
          at: [-2, 22],
          size: 0.49,
          length,
          faces: [[0, 'cheering']],
          lifts: [swing(length, 96, 112, { times: 4 }), swing(length, 100, 88, { times: 4 })],
          hasShadow: false,
          lean: 6,
        }),
        path('M-36 14L-52 4V22L-40 30L-52 38V56L-36 46Z', coral),
        path(
          'M-42 14H22C44 14 58 24 66 30C58 36 44 46 22 46H-42C-50 40-50 20-42 14Z',
          down(white, '#D9D2F6'),
        ),
        path('M30 14.500C48 17 59 25 66 30C59 35 48 43 30 45.500C36 36 36 24 30 14.500Z', coral),
        circle(8, 30, 8, '#BFEFEA', { stroke: teal, 'stroke-width': 3.5 }),
        line('M-34 20H-8', white, 4),
      ],
      {
        shift: swing(length, [MIDDLE, 64], [MIDDLE, 60], { times: 2 }),
        turn: swing(length, -9, -6, { times: 2, phase: 1 }),
      },
    ),
  );
}

/** A finished plan: its tasks are ticked off one after another, and Quibo celebrates. */
function finished() {
  const length = 90;
  // The tick is there from the first frame; from `at` on it only shrinks to 0.82, swells to 1.2
  // and is back to 1 after 18 frames.
  const tick = (x, y, at) =>
    part(
      [
        circle(0, 0, 23, white),
        circle(0, 0, 18, down(mint, teal)),
        line('M-8 0L-2 6.500L9-6', white, 5),
      ],
      {
        shift: [x, y],
        scale: keys([0, 1], [at, 1], [at + 5, 0.82], [at + 11, 1.2], [at + 18, 1], [length, 1]),
      },
    );
  // `way` goes from 0 to 1 during a fall from y = -14 to 316, both outside the 300 units of the
  // picture. Position and rotation share `at`, so both jump back while the scrap is out of view.
  // One with `at` 40 begins at 1 - 40 / 90 = 0.56 of its way, at y = 169. The sign of `turn` also
  // picks the side to which it drifts.
  const scrap = (x, color, at, turn) =>
    part(box(-4, -7, 8, 14, 3, color), {
      shift: rounds(length, 0, 1, at).map((way) => [
        x + Math.sign(turn) * way * 14,
        -14 + way * 330,
      ]),
      turn: rounds(length, 0, turn, at),
    });
  // The actor's `at` is also the centre of the oval on the platform, so the two have to move
  // together.
  return animation(
    400,
    300,
    length,
    part(rays(170, '#FFFFFF', 12, 0.5), { shift: [200, 160], turn: rounds(length, 0, 30) }),
    circle(200, 166, 104, '#E3FCF6', { opacity: 0.5 }),
    [
      [34, yellow, 0, 360],
      [82, white, 40, -360],
      [128, coral, 66, 360],
      [282, lilac, 22, -360],
      [368, white, 10, -360],
    ].map((one) => scrap(...one)),
    [
      path('M104 254V278Q104 292 120 292H280Q296 292 296 278V254Z', down('#E6EFF6', '#C5D8E6')),
      oval(200, 254, 96, 13, white),
    ],
    actor({
      at: [200, 254],
      size: 1.02,
      length,
      faces: [[0, 'cheering']],
      hops: [
        { from: 4, height: 26, air: 14 },
        { from: 46, height: 26, air: 14 },
      ],
      lifts: [swing(length, 92, 108, { times: 4 }), swing(length, 92, 108, { times: 4 })],
    }),
    [tick(66, 150, 8), tick(334, 150, 36), tick(200, 30, 22)],
    [
      twinkle(104, 78, 14, yellow, 14, length),
      twinkle(300, 84, 15, white, 42, length),
      twinkle(360, 218, 12, yellow, 26, length),
    ],
  );
}

/**
 * The names become file names in `animations.mjs`. The values are functions, so a plan is drawn
 * only when its file is made.
 */
export const plans = {
  plan_nhe: easy,
  plan_vua: steady,
  plan_nang: full,
  plan_finished: finished,
};
