// The badges of the language levels, and the pictures of the two roads.
import { box, circle, down, mirror, path, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, hills, light, sparkle } from '../scenery.mjs';
import { book, bubble, scribble, star, voice } from '../things.mjs';
import { CAST } from './cast.mjs';
import { coffee } from './food.mjs';
import { window } from './indoors.mjs';
import { bust } from './people.mjs';
import { HEIGHT, WIDTH, wideWindow } from './wide-window.mjs';

/**
 * The outline runs from 0.5 to 44.5 across and from 1 to 52 down. `shield` draws it as a shadow 3
 * units lower, as the rim, and at 0.88 as the coloured middle. The offset of 2.7 centres that
 * middle, since 22.5 * 0.88 + 2.7 = 22.5, so a new width or scale needs a new offset.
 */
const SHIELD =
  'M22.5 1C29 4 36 5 43 5Q44.5 5 44.5 7V27C44.5 40 35 47 22.5 52C10 47 .5 40 .5 27V7Q.5 5 2 5C9 5 16 4 22.5 1Z';

/** The badge of a language level. Higher levels have more stars. */
const shield = (level, colors, stars) => [
  place(path(SHIELD, '#14264A', { opacity: 0.16 }), 0, 3),
  path(SHIELD, down('#FFE98A', '#F5A623')),
  place(path(SHIELD, down(...colors)), 2.7, 3, 0.88),
  path('M7 12Q14 11.5 20 9', 'none', {
    stroke: '#fff',
    'stroke-width': 2,
    'stroke-linecap': 'round',
    opacity: 0.5,
  }),
  words(level, 22.5, 30, 17, '#fff', { centred: true }),
  Array.from({ length: stars }, (_, index) =>
    place(star(0.3, 0, '#FFE97A'), 22.5 + (index - (stars - 1) / 2) * 6.6, 38),
  ),
];

/** The drawings of the badges, 45 x 57 units each. */
export const shields = {
  a1: shield('A1', ['#3BDDB2', '#12928F'], 1),
  a2: shield('A2', ['#6FB8F2', '#3F78C4'], 2),
  b1: shield('B1', ['#A792F2', '#6A54C9'], 3),
  b2: shield('B2', ['#FF9C78', '#D9482F'], 4),
};

/**
 * Scales both the canvas and the drawing, which must grow together or the badge is cropped or
 * leaves a gap. 45 units become 126.
 */
const LARGE = 2.8;

/** The badges as pictures: small ones for the road and lists, and large ones for popups. */
export const badges = Object.fromEntries(
  Object.entries(shields).flatMap(([level, drawing]) => [
    [level, svg(45, 57, drawing)],
    [`${level}-large`, svg(45 * LARGE, 57 * LARGE, place(drawing, 0, 0, LARGE))],
  ]),
);

/**
 * The card is drawn around (0, 0), so `turn` tilts it about its middle. Its width stays 54
 * whatever the word, so a longer word needs a smaller size or a wider box.
 */
const wordCard = (word, color, x, y, turn) =>
  place(
    [
      box(-27, -12, 54, 26, 8, '#14264A', { opacity: 0.12 }),
      box(-27, -14, 54, 26, 8, '#fff'),
      words(word, 0, 4.5, 14, color, { centred: true }),
    ],
    x,
    y,
    1,
    turn,
  );

/**
 * Later items cover earlier ones, so the book comes after Quibo. The light follows WIDTH, but the
 * column at x = 148 is fixed and would not move with it.
 */
const wordsRoad = wideWindow(
  down('#BFEFEA', '#E6F8F2', '#FFF3DC'),
  [
    place(cloud('#fff', 0.9), 40, 112, 0.6),
    place(cloud('#fff', 0.9), 262, 104, 0.6),
    light(WIDTH / 2, 120, 110, '#FFE99A', 0.8),
    hills(WIDTH, 180, HEIGHT, down('#5AD3BE', '#2FC4AE'), { seed: 9, swell: 12, count: 1 }),
  ],
  [
    place(quibo({ face: 'cheering', pose: 'cheering' }), 148, 117, 0.6),
    place(book(), 148, 174, 1.14),
    wordCard('Hello', '#1CB6AC', 66, 70, -10),
    wordCard('Family', '#F26F4C', 232, 66, 8),
    wordCard('Sun', '#F59A1E', 52, 146, 6),
    wordCard('Home', '#7C63E6', 246, 144, -8),
    wordCard('Friend', '#3F78C4', 148, 26, 2),
    place(sparkle(), 100, 44, 0.9),
    place(sparkle('#FF8A5B'), 196, 96, 0.8),
  ],
);

/**
 * The table comes after the busts to hide them from y = 166 down, and before the cups that stand
 * on it. The cups lie 26 units either side of x = 148, the second one mirrored. `window` here is
 * the imported drawing, which shadows the browser's global.
 */
const talksRoad = wideWindow(
  down('#FFF0DC', '#FFD9B0'),
  [
    box(0, 186, WIDTH, 40, 0, '#D9A06A'),
    place(window(circle(22, 36, 26, '#8FDDA8'), undefined, 74, 66), 148, 110),
  ],
  [
    place(bust(CAST.girl), 82, 116, 0.86),
    place(bust(CAST.boy), 214, 116, 0.86),
    box(-10, 166, 320, 60, 0, down('#E2A874', '#B97B4B')),
    box(-10, 166, 320, 8, 0, '#fff', { opacity: 0.3 }),
    place(coffee(), 122, 186, 0.52),
    place(mirror(coffee()), 174, 186, 0.52),
    place(bubble(down('#3BDDB2', '#1CB6AC'), voice('#fff')), 112, 42, 0.66),
    place(mirror(bubble('#fff', scribble('#FFB08A'))), 192, 46, 0.6),
  ],
);

export const branches = { words: wordsRoad, talks: talksRoad };
