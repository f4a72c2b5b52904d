// The badges of the leagues. All are shields with the same outline. The higher the league, the more precious
// the material and the richer the decoration.
import { box, circle, clipped, down, line, mirror, oval, path, place, slant } from './kit.mjs';
import { sparkle } from './scenery.mjs';
import { crown, star } from './things.mjs';

const SHIELD =
  'M0-56C13-50 27-47 39-47Q46-47 46-40V2C46 30 24 47 0 58C-24 47-46 30-46 2V-40Q-46-47-39-47C-27-47-13-50 0-56Z';

/** A shield around (0, 0), 92 wide and 114 high. `inside` is drawn on top of it. */
const shield = ({ rim, field, dark }, ...inside) => [
  place(path(SHIELD, '#14264A', { opacity: 0.14 }), 0, 5),
  path(SHIELD, down(...rim)),
  place(path(SHIELD, dark, { opacity: 0.55 }), 0, 0, 0.83),
  place(path(SHIELD, slant(...field)), 0, 1.6, 0.8),
  // The right half is darker, as if light came from the left.
  clipped('M0-60H50V60H0Z', place(path(SHIELD, dark, { opacity: 0.13 }), 0, 1.6, 0.8)),
  inside,
  line('M-39.5-6V-36Q-39.5-41-34-41Q-22-42-12-45', '#fff', 3.4, { opacity: 0.6 }),
];

/** A star whose darker lower edge makes it stand out from the shield. */
const emblem = (colors, dark, size = 2.2) => [
  place(star(size, 0, dark), 0, 4.5),
  star(size, 0, down(...colors)),
];

const LEAF = 'M0 3C-9-4-9-17 0-27C9-17 9-4 0 3Z';
/** Leaves behind the shield, `count` on each side, the lowest first. */
const leaves = (count, colors) => {
  const half = Array.from({ length: count }, (_, index) => {
    const turn = 206 + index * 25;
    const angle = (turn * Math.PI) / 180;
    return place(
      path(LEAF, down(...colors)),
      Math.sin(angle) * 42,
      -Math.cos(angle) * 46,
      1,
      turn + 16,
    );
  });
  return [half, mirror(half)];
};

const WOOD = { rim: ['#C98A58', '#8A5232'], field: ['#E9B988', '#C98C5B'], dark: '#6B3A20' };
const COPPER = { rim: ['#FFB48C', '#C4512C'], field: ['#F78F62', '#D8623A'], dark: '#8A2E16' };
const SILVER = { rim: ['#DCE6F3', '#8197BB'], field: ['#D3E0F1', '#9FB3D3'], dark: '#5B7099' };
const GOLD = { rim: ['#FFF2A0', '#F5A01E'], field: ['#FFDD55', '#FFB52E'], dark: '#B9650F' };
const JADE = { rim: ['#FFF2A0', '#F5A01E'], field: ['#3BE0B4', '#0E8F85'], dark: '#065C5A' };

const SLATE = { rim: ['#C9D8EC', '#8AA0C4'], field: ['#AFC3DF', '#8DA4C9'], dark: '#4A5F8A' };

const LAUREL = ['#FFD552', '#EE9A1C'];

const boards = [
  line('M-14-42V42M14-42V42', '#8A5232', 2.6, { opacity: 0.5 }),
  line('M-27-24V-8M-25 8V16M26-30V-22M28-4V12M0-40V-34M0 34V42', '#8A5232', 2.2, { opacity: 0.3 }),
];
const rivets = [
  [-38, -36],
  [38, -36],
  [-38, 12],
  [38, 12],
  [0, 49],
].map(([x, y]) => circle(x, y, 2.6, '#FFE0CC'));

const gem = [
  path('M-15-21H15L28-5L0 27L-28-5Z', '#065C5A', { opacity: 0.45, transform: 'translate(0 4)' }),
  path('M-15-21H15L28-5L0 27L-28-5Z', down('#D9FFF1', '#5FF0C4')),
  path('M-15-21L-11-5H-28ZM15-21L11-5H28Z', '#8DF7D6'),
  path('M-11-5H11L0 27Z', '#B9FFE9'),
  path('M11-5H28L0 27Z', '#35CFA6'),
  path('M-11-5H-28L0 27Z', '#7DF3D0'),
];

/** Three stars over the upper edge. */
const crest = [
  [-27, -53, 1.05, -16],
  [27, -53, 1.05, 16],
  [0, -59, 1.45, 0],
].map(([x, y, size, turn]) => [
  place(star(size * 1.2, turn, '#E58E17'), x, y + 1.2),
  place(star(size, turn, down('#FFFDE4', '#FFD23E')), x, y),
]);

const lock = [
  line('M-12-6V-14A12 12 0 0 1 12-14V-6', '#92A2BE', 7.5),
  box(-21, -8, 42, 34, 9, '#92A2BE'),
  circle(0, 7, 5, '#E4EAF2'),
  box(-2.2, 8, 4.4, 10, 2.2, '#E4EAF2'),
];

const badges = [
  [shield(WOOD, boards, emblem(['#FFE9C9', '#F3CB98'], '#8A5232'))],
  [
    leaves(2, ['#FFB48C', '#C4512C']),
    shield(COPPER, rivets, emblem(['#FFF0E4', '#FFC9A8'], '#A33D1E')),
  ],
  [leaves(3, ['#C3D1E6', '#8097BC']), shield(SILVER, emblem(['#FFFFFF', '#E9F1FB'], '#7188AF'))],
  [leaves(4, LAUREL), shield(GOLD, emblem(['#FFFDEB', '#FFF0B0'], '#D07F12')), crest],
  [
    leaves(4, LAUREL),
    shield(JADE, gem),
    place(crown(), 0, -57, 0.62),
    place(sparkle('#fff'), 22, -22, 0.9),
  ],
];

const INK = '#4A5F8A';
/** The badge of learners who aren't in a league yet: a shield with a sleeping star. */
export const sleepingBadge = place(
  [
    shield(SLATE, emblem(['#F7FBFF', '#D5E2F3'], '#7389B0', 2.6)),
    line('M-12-3Q-7.5 1.5-3-3M3-3Q7.5 1.5 12-3M-3.5 6.5Q0 10 3.5 6.5', INK, 2.6),
    [-14, 14].map((x) => oval(x, 4, 3.4, 2.4, '#FFB9A8')),
  ],
  0,
  0,
  0.94,
);

/**
 * A grey shield with a lock, shown for a badge that the learner hasn't won yet. It fits into a square of 48
 * units around (0, 0).
 */
export const lockedBadge = place(
  [path(SHIELD, '#C3CDDD'), place(path(SHIELD, '#E4EAF2'), 0, 0.5, 0.84), lock],
  0,
  3.4,
  0.32,
);

/** The badge of a league, where 1 is the lowest league. It fits into a square of 120 units around (0, 0). */
export const leagueBadge = (league) => place(badges[league - 1], 0, 8.5, 0.8);
