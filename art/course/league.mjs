// The pictures of the local server's league: its badges, the slides that explain its rules, a poster, and
// the avatar of learners who haven't chosen a picture.
import { COLORS, box, clipped, down, line, place, svg } from '../kit.mjs';
import { leagueBadge } from '../league-badges.mjs';
import { words } from '../lettering.mjs';
import { posterGround } from '../pictures/league.mjs';
import { wordMark } from '../pictures/start.mjs';
import { STEPS } from '../podium.mjs';
import { quibo } from '../quibo.mjs';
import { beams, cloud, hills, light, sparkle, WALLS } from '../scenery.mjs';
import { book, point } from '../things.mjs';
import { CAST } from './cast.mjs';
import { figure } from './people.mjs';

/**
 * Badges, rule slides, a poster and a default avatar are drawn once, when the module loads, and
 * gathered in one object of finished pictures. The slides share one wrapper for size and wall, and
 * two of them add a pair of columns from `move` with a dotted line between them that shows the
 * direction. Columns and line are positioned separately, so they have to be changed together. A
 * badge is centred at (90, 90) in its square of 180.
 */
const badge = (league) => svg(180, 180, place(leagueBadge(league), 90, 90, 1.5));

/**
 * `wall` has to be a key of `WALLS`, since spreading a missing entry throws while the module
 * loads. The wall is painted first and the parts follow in the order given.
 */
const slide = (wall, ...parts) =>
  svg(300, 220, box(0, 0, 300, 220, 0, down(...WALLS[wall])), parts);

/**
 * Two leagues on columns, between which a learner moves up or down. Each is [number of the league, y of its
 * column].
 */
const move = (colors, ...leagues) =>
  leagues.map(([league, y], index) =>
    place(
      [
        box(-46, 0, 92, 240, 10, down(...colors)),
        box(-42, 4, 84, 10, 5, '#fff', { opacity: 0.5 }),
        place(leagueBadge(league), 0, -38, 0.76),
      ],
      64 + index * 172,
      y,
    ),
  );
/**
 * The marks repeat every 1 + 17 = 18 units, twice the width of 9 at which both lines are drawn, so
 * they stay apart.
 */
const DOTS = { 'stroke-dasharray': '1 17' };

/**
 * The order here decides the exported numbers. `move` sets its columns at x = 64 and 64 + 172 =
 * 236, and a smaller y is higher: the second slide goes from league 3 at 160 up to league 4 at
 * 110, the third from league 3 at 110 down to league 2 at 160. The columns are 240 high, so they
 * run past the lower edge at 220 and show no end. The beams are centred at x = 236, behind the
 * higher badge.
 */
const rules = [
  slide(
    'sky',
    place(cloud('#fff', 0.9), 46, 44, 0.6),
    place(cloud('#fff', 0.7), 262, 92, 0.5),
    light(150, 96, 110, '#FFE99A', 0.8),
    hills(300, 172, 220, down('#5AD3BE', '#2FC4AE'), { seed: 9, swell: 14, count: 2 }),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 150, 106, 0.72),
    place(book(), 150, 172, 1.2),
    [
      [56, 112, 0.36, -14],
      [88, 54, 0.28, 8],
      [216, 46, 0.32, -8],
      [248, 110, 0.42, 12],
    ].map(([x, y, size, turn]) => place(point(), x, y, size, turn)),
    place(sparkle('#fff'), 118, 30, 0.8),
    place(sparkle('#fff'), 190, 92, 0.7),
  ),
  slide(
    'yellow',
    place(beams(300, '#FFC02E', 14, 0.24), 236, 60),
    move(['#35D6B5', '#12928F'], [3, 160], [4, 110]),
    line('M106 128Q140 104 176 104', '#fff', 9, DOTS),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 136, 66, 0.54, 8),
    place(sparkle('#fff'), 40, 50, 1),
    place(sparkle(COLORS.coral), 70, 84, 0.7),
    place(sparkle('#fff'), 284, 40, 0.8),
  ),
  slide(
    'lilac',
    place(cloud('#fff', 0.8), 250, 52, 0.7),
    place(cloud('#fff', 0.5), 30, 34, 0.5),
    move(['#A792F2', '#6A54C9'], [3, 110], [2, 160]),
    line('M124 104Q160 104 194 128', '#fff', 9, DOTS),
    place(quibo({ face: 'worried' }), 160, 66, 0.54, 8),
  ),
];

/**
 * Kept in a constant because the poster needs both its markup and its width: a mark 100 wide would
 * start at 225 - 50 = 175, which centres it.
 */
const mark = wordMark(22);
/** The poster with which learners show their friends that they have been among the top three. */
const poster = svg(
  450,
  450,
  posterGround(450),
  words('Mình đã lọt vào', 225, 60, 25, '#fff', { centred: true }),
  words('TOP 3 GIẢI ĐẤU', 225, 104, 40, COLORS.yellow, { centred: true }),
  place(STEPS.second, 77, 304),
  place(STEPS.first, 169, 280),
  place(STEPS.third, 281, 324),
  place(figure(CAST.girl, { arms: 'cheering' }), 122, 312, 1.06),
  place(figure(CAST.boy, { arms: 'cheering' }), 328, 332, 1.06),
  place(quibo({ face: 'cheering', pose: 'cheering', glowing: true }), 225, 230, 0.92),
  place(mark.markup, 225 - mark.width / 2, 434),
);

/**
 * A circle of radius 38 that fills the square of 76. It takes two half arcs, because SVG draws
 * nothing for an arc that ends where it starts.
 */
const DISC = 'M38 0A38 38 0 0 1 38 76A38 38 0 0 1 38 0Z';

/**
 * Keys count from 1 while array indexes count from 0, so `rules[0]` becomes `rule-1`, and
 * inserting a slide renumbers those after it. The avatar is clipped to the disc, which leaves the
 * corners of its square transparent.
 */
export const leaguePictures = {
  ...Object.fromEntries([1, 2, 3, 4, 5].map((league) => [`badge-${league}`, badge(league)])),
  ...Object.fromEntries(rules.map((rule, index) => [`rule-${index + 1}`, rule])),
  poster,
  learner: svg(
    76,
    76,
    clipped(
      DISC,
      box(0, 0, 76, 76, 0, down('#FFF5CF', '#FFD98A')),
      place(quibo({ face: 'happy' }), 38, 54, 0.48),
    ),
  ),
};
