// Animated parts that several animations and clips share.
import { part, keys, swing } from './animations-kit.mjs';
import { COLORS, ball, box, circle, down, line, oval, path } from './kit.mjs';
import { limbs } from './quibo.mjs';

/** Scales the eyes so that they blink at the given frames. */
export const blinks = (length, frames) =>
  keys(
    [0, [1, 1]],
    ...frames.flatMap((at) => [
      [at - 3, [1, 1]],
      [at, [1, 0.08]],
      [at + 3, [1, 1]],
    ]),
    [length, [1, 1]],
  );

/**
 * An animated Quibo: the antennae sway, the eyes blink and, with `talks`, the mouth moves. It is drawn
 * around the middle of its body, and loops after `length` frames. `coat` can recolour the drawing.
 */
export function livingQuibo({
  face = 'happy',
  pose = 'standing',
  length,
  talks,
  waves,
  coat = (drawing) => drawing,
}) {
  const figure = limbs({ face, pose });
  const drawn = (limb) => coat(limb.flat(Infinity).join(''));
  const times = Math.max(1, Math.round(length / 11));
  const speech = talks && swing(length, [1, 1], [0.82, 0.4], { times });
  const wave = waves && swing(length, -4, 16, { times: Math.max(1, Math.round(length / 22)) });
  const arms = [
    part(drawn(figure.arms.slice(0, 1))),
    part(drawn(figure.arms.slice(1)), wave ? { pivot: [54, 10], turn: wave } : {}),
  ];
  return [
    part(drawn(figure.antennae.right), {
      pivot: [17, -50],
      turn: swing(length, -3, 5, { phase: 2 }),
    }),
    part(drawn(figure.antennae.left), {
      pivot: [-17, -50],
      turn: swing(length, -4, 4, { phase: 1 }),
    }),
    part(drawn(figure.feet)),
    figure.armsAreInFront ? [] : arms,
    part(drawn(figure.body)),
    part(drawn(figure.eyes), {
      pivot: [0, -6],
      scale: blinks(length, [Math.round(length * 0.62) + 3]),
    }),
    part(drawn(figure.mouth), speech ? { pivot: [0, 16], scale: speech } : {}),
    figure.armsAreInFront ? arms : [],
  ];
}

const SKIN = down('#FFE6CF', '#FFCFA6');
const CREASE = '#EFA579';

/** A pointing hand; the tip of its finger is at (0, 0). */
export const hand = [
  box(-25, 34, 17, 36, 8.5, SKIN, { transform: 'rotate(-24 -16 52)' }),
  box(-9, 0, 18, 60, 9, SKIN),
  box(7, 27, 17, 40, 8.5, SKIN),
  box(21, 31, 16, 36, 8, SKIN),
  box(34, 36, 14, 30, 7, SKIN),
  path('M-13 50C-13 44-9 42 0 42H48V62C48 76 40 82 31 83H8C-4 82-13 68-13 50Z', '#FFCFA6'),
  line('M8 34V47M22 38V50M35 42V52', CREASE, 2.2),
  line('M-3.5 6Q0 3 3.5 6', '#fff', 2.4),
  box(-1, 78, 44, 17, 7, down(COLORS.mint, COLORS.teal)),
];

/** A ring that spreads from (0, 0) and fades, between the frames `from` and `to`. */
export function ripple(radius, color, width, from, to, length) {
  const [start, end] = [Math.max(from, 0.01), Math.min(to, length - 0.01)];
  const ring = circle(0, 0, radius, 'none', { stroke: color, 'stroke-width': width });
  return part(ring, {
    scale: keys([0, 0.2], [start, 0.2], [end, 1, 'arrive'], [length, 1]),
    opacity: keys([0, 0], [start, 0, 'jump'], [start + 0.01, 0.9, 'linear'], [end, 0], [length, 0]),
  });
}

const STAR = 'M0-10L2.9-3.6L9.8-2.9L4.6 1.8L6.2 8.6L0 5L-6.2 8.6L-4.6 1.8L-9.8-2.9L-2.9-3.6Z';
export const star = (fill) =>
  path(STAR, fill, { stroke: fill, 'stroke-width': 2.4, 'stroke-linecap': 'round' });

const glint = (size, fill) =>
  path(`M0 ${-size}Q0 0 ${size} 0Q0 0 0 ${size}Q0 0 ${-size} 0Q0 0 0 ${-size}Z`, fill);

/** A glint that lights up once per loop, at the frame `at`. */
export const twinkle = (x, y, size, fill, at, length) =>
  part(glint(size, fill), {
    shift: [x, y],
    scale: keys([0, 0], [at, 0], [at + 8, 1, 'spring'], [at + 20, 0], [length, 0]),
    turn: keys([0, -30], [at, -30], [at + 20, 30, 'linear'], [length, 30]),
  });

export const heart = (fill) =>
  path(
    'M0 9C-14-1-11-11-5.500-11C-2.500-11-.800-9 0-7C.800-9 2.500-11 5.500-11C11-11 14-1 0 9Z',
    fill,
  );

/** A firework at (0, 0). It starts in frame `from`: the rays last for 20 frames, and the sparks for 34. */
export function firework(radius, colors, from, length) {
  const rays = 12;
  const at = (index, distance) => {
    const angle = (index / rays) * 2 * Math.PI;
    return `${(Math.cos(angle) * distance).toFixed(1)} ${(Math.sin(angle) * distance).toFixed(1)}`;
  };
  const timed = (first, ...rest) => keys([0, first], ...rest.map(([t, v, e]) => [from + t, v, e]));
  const lines = colors.map((color, which) => {
    const own = Array.from({ length: rays }, (_, index) => index).filter(
      (i) => i % colors.length === which,
    );
    const reach = radius * (which ? 0.72 : 1);
    return part(
      line(
        own.map((i) => `M${at(i, radius * 0.12)}L${at(i, reach)}`).join(''),
        color,
        radius * 0.075,
      ),
      {
        trim: [timed(0, [4, 0], [20, 1, 'smooth']), timed(0, [0.01, 0], [13, 1, 'arrive'])],
        opacity: timed(
          0,
          [0, 0, 'jump'],
          [0.01, 1, 'jump'],
          [20, 0, 'jump'],
          [Math.max(21, length - from), 0],
        ),
      },
    );
  });
  // Each spark is a dot: a line of almost no length, with round ends. This way, a single path contains all
  // sparks of one colour.
  const sparks = colors.map((color, which) => {
    const own = Array.from({ length: rays / 2 }, (_, index) => index * 2 + which + 0.5);
    const places = own.map((index) => at(index, radius * (which ? 0.95 : 0.7)));
    return line(
      places.map((place) => `M${place}l.1 0`).join(''),
      color,
      radius * (which ? 0.1 : 0.07),
    );
  });
  return [
    ...lines,
    part(sparks, {
      scale: timed(0.2, [4, 0.2], [20, 1, 'arrive'], [34, 1.06]),
      shift: timed([0, 0], [14, [0, 0]], [34, [0, radius * 0.18], 'leave']),
      opacity: timed(0, [4, 0], [9, 1], [20, 1], [34, 0]),
    }),
  ];
}

const LETTERS = {
  A: 'M-6 7L0-8L6 7M-3.800 2H3.800',
  B: 'M-5-8V7H1C8 7 7-1 1-1H-5H0C6-1 6-8 0-8H-5',
  C: 'M6-5C2-10-6-8-6 0C-6 8 2 9 6 4',
};
export const letterTile = (name, color) => [
  box(-15, -15, 30, 30, 9, color),
  line(LETTERS[name], '#fff', 3.8),
];

/** A gift box that stands on (0, 0). Its lid is a separate part, so that the box can open. */
export const giftBox = [
  box(-30, -42, 60, 42, 7, down('#2CD3B4', COLORS.teal)),
  box(-7, -42, 14, 42, 0, COLORS.yellow),
];
export const giftLid = [
  path(
    'M0-57C-8-75-27-74-25-64C-24-57-10-56 0-57ZM0-57C8-75 27-74 25-64C24-57 10-56 0-57Z',
    'none',
    {
      stroke: COLORS.amber,
      'stroke-width': 6,
    },
  ),
  box(-35, -56, 70, 17, 6, down('#45E2C6', '#1FBFAF')),
  box(-8, -56, 16, 17, 0, COLORS.yellow),
  oval(0, -57, 6, 5, ball('#FFF0A0', COLORS.amber)),
];
