// The icons of the road's stages: a tree of light on a small round island. It is a sprout in the first icon,
// and grows to a tree with a star in the last.
import { ball, circle, down, glow, line, oval, path, place, svg } from './kit.mjs';

const PLAIN = {
  ring: ['#8FF0DC', '#1CB6AC'],
  sky: ['#2E4C78', '#253255'],
  ground: ['#46D9BF', '#149A95'],
  trunk: '#C98B66',
  leaf: ['#7BEBD0', '#1FB9A8'],
  bead: ['#FFFBE0', '#FFDE4A', '#FFB52E'],
  light: '#FFE08A',
};
const ACTIVE = {
  ...PLAIN,
  ring: ['#FFE98A', '#FFA928'],
  sky: ['#FFF8DC', '#FFE3A0'],
  bead: ['#FFF0B8', '#FFB03A', '#FF8A3D'],
  light: '#FFF6C8',
};
const INACTIVE = {
  ring: ['#8290AE', '#5E6C8E'],
  sky: ['#45537A', '#38456A'],
  ground: ['#8491AE', '#66739A'],
  trunk: '#7B87A5',
  leaf: ['#A3AEC6', '#7986A6'],
  bead: ['#CBD2E0', '#AEB8CD', '#97A2BC'],
  light: null,
};

const STAR =
  'M0-11C1.4-11 2.2-9.6 3.3-6.6C3.9-5 4.4-4.8 6.6-4.5C10.4-4 11.6-3.3 11.1-1.9C10.8-1 9.6 0 7.7 1.9C6.1 3.4 6.1 3.9 6.6 6.4C7.2 9.5 7 10.8 5.9 11.2C4.9 11.6 3.6 10.8 1.6 9.6C0.3 8.8-0.3 8.8-1.6 9.6C-3.6 10.8-4.9 11.6-5.9 11.2C-7 10.8-7.2 9.5-6.6 6.4C-6.1 3.9-6.1 3.4-7.7 1.9C-9.6 0-10.8-1-11.1-1.9C-11.6-3.3-10.4-4-6.6-4.5C-4.4-4.8-3.9-5-3.3-6.6C-2.2-9.6-1.4-11 0-11Z';
/** A plump star, 22 units wide, around (0, 0). */
export const plumpStar = (fill) => path(STAR, fill);

const leafBall = (x, y, r, { leaf }) => circle(x, y, r, ball(leaf[0], leaf[1]));
const bead = (x, y, r, { bead: colors, light }) => [
  light ? circle(x, y, r * 2.6, glow(`${light}d0`, `${light}40`, `${light}00`)) : '',
  circle(x, y, r, ball(...colors)),
];

// The plant at each stage of its growth. It stands on (0, 0) and is up to 60 high.
const GROWTH = [
  (look) => [
    line('M0 0Q-1-12 3-20', look.leaf[1], 5),
    path('M1-11C-8-8-17-12-19-22C-8-24 0-20 1-11Z', ball(...look.leaf)),
    bead(6, -26, 7, look),
  ],
  (look) => [
    line('M0 0Q-2-16 0-30', look.leaf[1], 5),
    path('M0-10C9-6 19-9 22-19C11-23 2-19 0-10Z', ball(...look.leaf)),
    path('M-1-18C-10-14-20-18-22-28C-11-31-2-27-1-18Z', ball(...look.leaf)),
    bead(0, -37, 8.5, look),
  ],
  (look) => [
    line('M0 0V-22', look.trunk, 7),
    leafBall(0, -34, 18, look),
    bead(-7, -30, 5, look),
    bead(8, -38, 5, look),
  ],
  (look) => [
    line('M0 0V-24', look.trunk, 8),
    leafBall(-13, -28, 14, look),
    leafBall(13, -28, 14, look),
    leafBall(0, -42, 16, look),
    bead(-13, -25, 4.8, look),
    bead(13, -27, 4.8, look),
    bead(0, -43, 5.4, look),
  ],
  (look) => [
    line('M0 0V-26', look.trunk, 9),
    leafBall(-20, -25, 13, look),
    leafBall(20, -25, 13, look),
    leafBall(-12, -42, 15, look),
    leafBall(12, -42, 15, look),
    leafBall(0, -33, 15, look),
    [
      [-21, -23],
      [20, -24],
      [-11, -43],
      [12, -44],
      [0, -30],
    ].map(([x, y]) => bead(x, y, 4.6, look)),
  ],
  (look) => [
    line('M0 0V-26', look.trunk, 9),
    leafBall(-20, -22, 13, look),
    leafBall(20, -22, 13, look),
    leafBall(-11, -36, 14, look),
    leafBall(11, -36, 14, look),
    leafBall(0, -28, 14, look),
    [
      [-21, -20],
      [20, -21],
      [0, -25],
    ].map(([x, y]) => bead(x, y, 4.4, look)),
    look.light
      ? circle(0, -47, 26, glow(`${look.light}d0`, `${look.light}40`, `${look.light}00`))
      : '',
    place(plumpStar(ball(...look.bead)), 0, -47, 1.25),
  ],
];

/** The scale of each drawing. Small plants are enlarged, so that they fill their icons. */
const SIZES = [1.45, 1.25, 1.1, 1, 0.96, 0.96];

/** One stage icon around (0, 0), 96 wide. */
function stageIsland(position, look = PLAIN) {
  return [
    circle(0, 0, 48, down(...look.ring)),
    circle(0, 0, 42.5, down(...look.sky)),
    path('M-37.7 19.5C-20 11 20 11 37.7 19.5A42.5 42.5 0 0 1-37.7 19.5Z', down(...look.ground)),
    oval(0, 18.5, 15, 3, '#14264A', { opacity: 0.16 }),
    place(GROWTH[position](look), 0, 19, SIZES[position]),
    path('M-33-22A40 40 0 0 1-10-38', 'none', {
      stroke: '#fff',
      'stroke-width': 4,
      'stroke-linecap': 'round',
      opacity: 0.35,
    }),
  ].flat(Infinity);
}

const icon = (position, look) => svg(64, 64, place(stageIsland(position, look), 32, 32, 0.64));

const positions = GROWTH.map((_, position) => position);
export const pictures = Object.fromEntries([
  ...positions.map((position) => [`ic_stage_${position}`, icon(position, PLAIN)]),
  ...positions.map((position) => [`ic_stage_${position}_active`, icon(position, ACTIVE)]),
  // The first stage is open from the start, so it has no locked picture.
  ...positions
    .slice(1)
    .map((position) => [`ic_stage_${position}_inactive`, icon(position, INACTIVE)]),
]);
