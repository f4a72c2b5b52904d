// The shared scenery of the animations that fill the screen. They are aligned with the bottom of the screen.
// On taller screens, the space above them has the colour of their upper edge.
import { animation, part, swing } from '../animations-kit.mjs';
import { COLORS, box, circle, down, line, oval, path, place } from '../kit.mjs';
import { hills } from '../scenery.mjs';

const { white } = COLORS;

export const [WIDTH, HEIGHT] = [375, 812];
export const MIDDLE = WIDTH / 2;

export const scene = (length, ...parts) => animation(WIDTH, HEIGHT, length, ...parts);
export const sky = (...colors) => box(0, 0, WIDTH, HEIGHT, 0, down(...colors));

export const CLOUD =
  'M-38 16C-58 16-57-11-40-11C-39-25-22-29-15-20C-8-37 21-34 24-14C42-20 56 12 38 16Z';
export const BUSH = 'M-34 6C-46 4-44-16-28-16C-24-34 2-36 8-22C22-32 38-14 32 6Z';

export const drifting = (x, y, size, length, { opacity = 0.9, by = 10, phase = 0 } = {}) =>
  part(path(CLOUD, white, { opacity }), {
    shift: swing(length, [x - by, y], [x + by, y], { phase }),
    scale: size,
  });

/** Soft hills at three distances. The characters stand on the nearest one, whose top is around `y`. */
export const land = (y, [far, middle, near]) => [
  hills(WIDTH, y - 62, HEIGHT, down(...far), { seed: 4, swell: 24 }),
  hills(WIDTH, y - 26, HEIGHT, down(...middle), { seed: 9, swell: 16, count: 4 }),
  path(`M0 ${y + 16}C90 ${y - 14} 285 ${y - 14} ${WIDTH} ${y + 16}V${HEIGHT}H0Z`, down(...near)),
];
export const flower = (x, y, color, size = 1) =>
  place(
    [
      line('M0 0V13', '#58B88C', 2.6),
      [0, 72, 144, 216, 288].map((turn) =>
        oval(0, -5, 3.4, 4.6, color, { transform: `rotate(${turn})` }),
      ),
      circle(0, 0, 2.8, '#FFF6C8'),
    ],
    x,
    y,
    size,
  );
