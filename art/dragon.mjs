// The long, golden dragon on which Quibo rides in the new year's pictures.
import { ball, circle, down, line, mirror, oval, path, place } from './kit.mjs';
import { NEW_YEAR } from './new-year.mjs';
import { cloud, light } from './scenery.mjs';

const { red, orange, gold } = NEW_YEAR;
/**
 * Takes turns with `orange` in the mane and the tail.
 */
const FLAME = '#FF8B3D';

/**
 * Points along a smooth curve through `knots`. For each point, `width` is half the width of the dragon's
 * body, and `angle` is the direction of the curve, in radians.
 */
function along(knots, steps = 10) {
  // Clamps the index, so that the first and last knots also serve as their own missing neighbours.
  const at = (index) => knots[Math.max(0, Math.min(knots.length - 1, index))];
  const points = [];
  for (let index = 0; index < knots.length - 1; index++) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    // `t` stops short of 1, because the next section begins with that knot. The very last knot is
    // therefore never reached: ten knots give 90 points, and the body ends just before the tail's
    // knot.
    for (let step = 0; step < steps; step++) {
      const t = step / steps;
      // A Catmull-Rom spline: t = 0 gives `from`, and t = 1 would give `to`, so the curve passes
      // through the knots instead of only near them. The width is blended in the same way as x and
      // y.
      const blend = (axis) =>
        from[axis] +
        0.5 * t * (to[axis] - before[axis]) +
        t * t * (before[axis] - 2.5 * from[axis] + 2 * to[axis] - 0.5 * after[axis]) +
        t * t * t * (1.5 * (from[axis] - to[axis]) + 0.5 * (after[axis] - before[axis]));
      points.push([blend(0), blend(1), blend(2)]);
    }
  }
  return points.map(([x, y, width], index) => {
    // The direction is taken from the point before to the point after. At either end the point
    // itself replaces the missing neighbour.
    const [nextX, nextY] = points[index + 1] ?? [x, y];
    const [lastX, lastY] = points[index - 1] ?? [x, y];
    return { x, y, width, angle: Math.atan2(nextY - lastY, nextX - lastX) };
  });
}

const FIN = 'M-7 3Q-6-10 8-13Q3-5 8 3Z';
/** The dragon's body along `knots`, from the neck to the tail. Each is [x, y, half the body's width]. */
function body(knots) {
  const spine = along(knots);
  // Moves each point at right angles to the curve, by `share` of the half width. Where the curve
  // runs to the right, the angle is 0, so a share of 1 lies above it and -1 below.
  const side = (share) =>
    spine.map(({ x, y, width, angle }) =>
      [x + Math.sin(angle) * width * share, y - Math.cos(angle) * width * share]
        .map((value) => value.toFixed(1))
        .join(' '),
    );
  // Runs along one side and back along the other. Without `reverse` the outline would cross
  // itself.
  const strip = (upper, lower) => `M${[...side(upper), ...side(lower).reverse()].join('L')}Z`;
  const joints = spine.filter((_, index) => index % 5 === 3);
  const degrees = (angle) => (angle * 180) / Math.PI;
  // The fins come before the body, which hides their feet at 0.9 of the half width. The scales are
  // drawn in units of the half width and enlarged by it: a stroke of 0.11 becomes 2.2 where
  // `width` is 20.
  return [
    joints.map(({ x, y, width, angle }) =>
      place(
        path(FIN, orange),
        x + Math.sin(angle) * width * 0.9,
        y - Math.cos(angle) * width * 0.9,
        0.35 + width / 30,
        degrees(angle),
      ),
    ),
    path(strip(1, -1), '#FFC533'),
    path(strip(-0.35, -1), '#FFEBB0'),
    joints.map(({ x, y, width, angle }) =>
      place(
        [
          line('M-0.2-0.74Q0.2-0.48-0.2-0.22Q0.2 0.04-0.2 0.3', '#F39A1F', 0.11),
          line('M0 0.5V0.88', '#F3B95A', 0.11),
        ],
        x,
        y,
        width,
        degrees(angle),
      ),
    ),
  ];
}

const EYE = [
  oval(0, 0, 9.5, 12, '#33203A'),
  circle(-3, -4, 4, '#fff'),
  circle(3.4, 3, 1.8, '#fff'),
];
/**
 * Only the half with negative x; `head` mirrors it. It is drawn before the face, which covers the
 * roots.
 */
const HALF_HEAD = [
  // Mane, antler and ear.
  [
    [-34, -34, -48],
    [-47, -14, -72],
    [-50, 8, -98],
    [-42, 27, -124],
  ].map(([x, y, turn], index) =>
    place(path('M-12 8Q-14-14 4-30Q2-12 14 8Z', index % 2 ? FLAME : orange), x, y, 1, turn),
  ),
  line('M-17-38Q-27-56-20-78M-23-57Q-35-60-39-72', '#B5561F', 7),
  place(path('M-7 0Q-9-16 0-25Q9-16 7 0Z', '#FFC533'), -38, -32, 1, -52),
];
const HALF_FACE = [
  place(EYE, -20, -11),
  line('M-32-29Q-22-36-12-29', orange, 5),
  oval(-39, 9, 7.5, 5, '#FF9C7A'),
  oval(-9, 13, 3.4, 2.6, '#C9701C'),
  line('M-30 21C-48 18-56 30-68 26C-74 24-74 15-67 16', '#FFE38A', 3.4),
];
/** The dragon's head, 150 wide, around (0, 0). */
const head = [
  HALF_HEAD,
  mirror(HALF_HEAD),
  path(
    'M0-44C28-44 47-26 47-3C47 12 41 18 37 24C30 40 16 45 0 45C-16 45-30 40-37 24C-41 18-47 12-47-3C-47-26-28-44 0-44Z',
    down('#FFDC57', '#FFB72E'),
  ),
  oval(0, 23, 33, 20, '#FFEBB0'),
  path('M-15 25Q0 29 15 25Q13 39 0 39Q-13 39-15 25Z', '#8E2A33'),
  path('M-8 36Q0 29 8 36Q4 39 0 39Q-4 39-8 36Z', '#FF8A7A'),
  HALF_FACE,
  mirror(HALF_FACE),
  circle(0, -30, 7, ball('#FFF6E0', '#FF7A4A', red)),
];

/**
 * All three flames grow from (296, 84), the last knot of the body in `dragon`. Move both together.
 */
const tail = [-58, -20, 22].map((turn, index) =>
  place(path('M-7 4Q-12-16 3-34Q1-14 9 4Z', index % 2 ? orange : FLAME), 296, 84, 0.9, turn),
);
/**
 * Uses the same coordinates as the body, and the arm starts close to its second knot. The claws
 * come last, so that they grip the pearl from the front.
 */
const pawWithPearl = [
  line('M112 168Q100 194 76 194', '#F7AE2B', 13),
  light(56, 190, 26, gold, 0.8),
  circle(56, 190, 12, '#FFF6DC'),
  circle(52, 186, 4, '#fff'),
  line('M68 182L60 180M72 193L63 194M66 203L58 201', '#FFEBB0', 5),
];

/** The dragon on its clouds, 320 x 220. Draw the `rider` so that it sits at (212, 98). */
export const dragon = (rider) => [
  tail,
  body([
    [84, 132, 18],
    [112, 170, 21],
    [152, 172, 22],
    [182, 134, 22],
    [212, 116, 21],
    [240, 138, 20],
    [256, 172, 17],
    [284, 172, 13],
    [300, 132, 9],
    [296, 84, 4],
  ]),
  rider,
  pawWithPearl,
  place(head, 74, 104, 0.92),
  place(cloud('#FFE3B5'), 158, 200, 0.8),
  place(cloud('#FFF0D2'), 262, 200, 0.9),
];
