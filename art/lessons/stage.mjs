// The building blocks of the lessons' scenes. A scene is 320 x 200 units large. Players cut up to 12 units
// off its edges, and in clips Quibo covers the lower right corner.
import { createRequire } from 'node:module';

import { CAST } from '../course/cast.mjs';
import { bust, figure } from '../course/people.mjs';
import { tower } from '../course/places.mjs';
import { box, circle, down, faded, line, mirror, path, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { cloud, hills, softShadow, stars, tree, WALLS as PLAIN_WALLS } from '../scenery.mjs';
import { bubble } from '../things.mjs';

export const WIDTH = 320;
export const HEIGHT = 200;
/** The y at which people and things stand. */
export const GROUND = 182;

export const NAVY = '#253255';
export const CORAL = '#F26F4C';
export const TEAL = '#1CB6AC';

const WALLS = {
  ...PLAIN_WALLS,
  grey: ['#B9C8DE', '#DCE6F0'],
  dawn: ['#BFE9FA', '#FFF0D0', '#FFC796'],
  night: ['#1B2647', '#3B3470', '#8A5A8F'],
};

const scene = (wall, ...parts) =>
  svg(WIDTH, HEIGHT, box(0, 0, WIDTH, HEIGHT, 0, down(...WALLS[wall])), parts);

/** A plain background, for a thing that needs no surroundings. */
export const plain = (wall, ...parts) =>
  scene(wall, circle(160, 100, 86, '#fff', { opacity: 0.45 }), parts);

export const room = (wall, ...parts) =>
  scene(
    wall,
    box(0, 158, WIDTH, 42, 0, down('#E9BE92', '#D9A470')),
    box(0, 154, WIDTH, 5, 0, '#fff', { opacity: 0.7 }),
    parts,
  );

/** A landscape with hills. `far` is drawn behind them. */
export const land = (sky, far, ...parts) =>
  scene(
    sky,
    sky === 'night' ? stars(WIDTH, 110, 30) : '',
    far,
    hills(WIDTH, 138, HEIGHT, sky === 'night' ? '#35557F' : '#A9E6DA', { seed: 5, swell: 14 }),
    box(0, 160, WIDTH, 40, 0, sky === 'night' ? '#27476B' : down('#9BDDA0', '#74CC92')),
    parts,
  );

const clouds = [place(cloud('#fff', 0.9), 52, 40, 0.55), place(cloud('#fff', 0.7), 272, 54, 0.45)];

export const park = (...parts) =>
  land('sky', clouds, place(tree(), 30, 166, 1.5), place(tree('#52CFBB'), 292, 164, 1.2), parts);

export const town = (...parts) =>
  scene(
    'sky',
    clouds,
    place(tower(44, 96, ['#BFD7F5', '#9DBDE8']), 30, 152),
    place(tower(40, 76, ['#D9D0FA', '#BDB0F2']), 292, 152),
    box(0, 148, WIDTH, 16, 0, '#E6D6C0'),
    box(0, 162, WIDTH, 38, 0, '#8C9BB5'),
    line(`M0 190H${WIDTH}`, '#fff', 3, { 'stroke-dasharray': '16 14' }),
    parts,
  );

const { icons } = createRequire(import.meta.url)('@iconify-json/fluent-emoji/icons.json');

/**
 * A ready-made drawing, `size` units wide, with its middle at (x, y). `server/course/media/NOTICE.txt` names
 * its source.
 */
export function thing(name, x = 160, y = 100, size = 130) {
  if (!icons[name]) throw new Error(`There is no drawing of "${name}".`);
  return place(icons[name].body, x - size / 2, y - size / 2, size / 32);
}

export const who = (name, x, options, size = 1.25) => [
  softShadow(x, GROUND + 1, 22 * size, 4, 0.18),
  place(figure(CAST[name], options), x, GROUND, size),
];

export const closeBy = (name, x, y = 100, size = 1.2) => place(bust(CAST[name]), x, y, size);

/** A table's top across the whole scene. */
export const tableTop = (y = 150) => [
  box(0, y, WIDTH, HEIGHT - y, 0, down('#E2A874', '#C98A55')),
  box(0, y, WIDTH, 6, 0, '#fff', { opacity: 0.3 }),
];

/** A speech bubble with a drawing in it. The speaker is on its left or, with `turned`, on its right. */
export const says = (name, x, y, turned = false) => [
  place(turned ? mirror(bubble()) : bubble(), x, y, 0.85),
  thing(name, x, y - 2, 40),
];

export const sign = (text, x, y, size, fill = NAVY) =>
  words(text, x, y, size, fill, { centred: true });

/** An arrow that points down at (x, y). */
export const pointer = (x, y) =>
  place(
    path('M-6-26H6V-14H14L0 0L-14-14H-6Z', CORAL, {
      stroke: '#fff',
      'stroke-width': 2.5,
      'stroke-linejoin': 'round',
    }),
    x,
    y,
  );

/** Fades people and things that are only there for context. */
export const aside = (...parts) => faded(0.4, parts);
