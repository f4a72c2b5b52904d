// The wide pictures that introduce a level.
import { across, box, down, line, mirror, path, place } from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, hills, lantern, moon, softShadow, stars, sun, tree } from '../scenery.mjs';
import { book, bubble, scribble, voice } from '../things.mjs';
import { alarmClock, briefcase, tshirt } from './belongings.mjs';
import { CAST } from './cast.mjs';
import { chopsticks, fish, fruit, rice, rolls, salad, soup, tea } from './feast.mjs';
import { coffee, noodles, pot } from './food.mjs';
import { lamp, stove, window } from './indoors.mjs';
import { bust, figure } from './people.mjs';
import { house, shop, tower } from './places.mjs';
import { backpack, bus, signpost } from './travel.mjs';
import { HEIGHT, WIDTH, wideWindow } from './wide-window.mjs';

/**
 * Six wide scenes are drawn here as soon as the module loads, and the finished pictures are
 * exported. Each scene hands `wideWindow` a background fill and one or two lists of parts, and
 * within a list a later part is painted over an earlier one, so distant things come first. This
 * helper places a figure by its feet: `y` is the ground under them, and at size 0.62 the figure is
 * about 108 × 0.62 = 67 high. A name that `CAST` lacks makes `figure` throw while the module
 * loads, which takes all six scenes with it.
 */
const person = (name, x, y, size, options) => place(figure(CAST[name], options), x, y, size);
/**
 * Width, lower edge and swell are fixed, so a scene chooses just the upper height, fill, seed and
 * count. A strip that starts further down has to follow the one behind it: in `people` the strip
 * at 182 comes after the one at 150 and covers its lower part.
 */
const ground = (y, color, seed, count = 1) =>
  hills(WIDTH, y, HEIGHT, color, { seed, swell: 12, count });

/**
 * The trees come between the two strips of ground, so the nearer strip can overlap their feet.
 * Quibo and its shadow share x = 149 and have to move together, with the shadow first or it would
 * lie on top of the feet. `mirror` is applied inside `place`, so the second bubble is flipped
 * around its own origin and still ends up at (92, 46).
 */
const people = wideWindow(
  down('#BFE9FA', '#E6F8F2', '#FFF3DC'),
  [
    place(cloud('#fff', 0.9), 60, 70, 0.7),
    place(cloud('#fff', 0.7), 244, 84, 0.6),
    ground(150, down('#A9E6DA', '#C8F0E4'), 5, 3),
    place(tree(), 30, 176, 1.3),
    place(tree('#52CFBB'), 270, 174, 1.1),
    ground(182, down('#6FD6C2', '#3CC3AF'), 9),
  ],
  [
    person('grandmother', 62, 196, 0.96, { arms: 'waving' }),
    person('colleague', 108, 198, 1.08, { arms: 'hanging' }),
    person('girl', 190, 198, 1.04, { arms: 'waving' }),
    person('seller', 238, 196, 1.02, { arms: 'hips' }),
    softShadow(149, 202, 20, 3),
    place(quibo({ face: 'cheering', pose: 'cheering' }), 149, 180, 0.36),
    place(bubble(down('#FFA27C', '#F26F4C'), voice('#fff')), 166, 50, 0.62),
    place(mirror(bubble('#fff', scribble('#8FD9CE'))), 92, 46, 0.6),
  ],
);

/**
 * The stars and the moon are laid out from the upper left corner of a pane 62 by 58, then moved by
 * half of that, (-31, -29), to bring them around the window's origin. A bust ends 88 units below
 * its origin before scaling, so the two adults end at 118 + 88 × 0.66 = 176 and the boy at about
 * 173. The table starts at 158 and has to come after them to hide those cut ends. The pot shares
 * the stove's x of 44, so move both together.
 */
const home = wideWindow(
  down('#FFE3B8', '#FFCB93'),
  [
    place(
      window(
        [stars(62, 50, 9, 5), moon(46, 16, 8)].map((part) => place(part, -31, -29)),
        ['#253255', '#3F5A94'],
        62,
        58,
      ),
      92,
      86,
    ),
    box(0, 178, WIDTH, 40, 0, '#C98A57'),
    place(stove(), 44, 188, 0.98),
    place(pot(), 44, 125, 0.8),
  ],
  [
    place(lamp(['#FFA27C', '#EC6446'], 30), 200, 10, 1.3),
    place(bust(CAST.doctor), 146, 118, 0.66),
    place(bust(CAST.interviewer), 252, 118, 0.66),
    place(bust(CAST.boy), 200, 124, 0.56),
    box(114, 158, 190, 60, 14, down('#FFFFFF', '#E6E3F5')),
    box(114, 158, 190, 8, 4, '#fff'),
    place(noodles(), 200, 196, 0.56),
    place(coffee(), 150, 182, 0.36),
    place(coffee(), 252, 182, 0.36),
  ],
);

/**
 * The one scene with a single list of parts. Four faint lines, 38 apart, cross the whole width and
 * come first so that the dishes cover them. The two pairs of chopsticks turn by 4 and -4 and so
 * lean opposite ways at the two sides.
 */
const laidTable = wideWindow(down('#E9B47E', '#C98A55'), [
  [70, 108, 146, 184].map((y) => line(`M0 ${y}H${WIDTH}`, '#9A5F30', 2.6, { opacity: 0.22 })),
  place(soup(), 148, 121, 1.15),
  place(rolls(), 62, 86, 1),
  place(fish(), 234, 84, 0.95),
  place(salad(), 66, 164, 1),
  place(fruit(), 232, 164, 1),
  place(rice(), 112, 188, 0.9),
  place(rice(), 184, 56, 0.9),
  place(tea(), 112, 54, 1),
  place(tea(), 186, 192, 1),
  place(chopsticks(), 25, 124, 0.9, 4),
  place(chopsticks(), 272, 124, 0.9, -4),
]);

/**
 * The middle line of the road, drawn twice below: once 17 wide as the surface and once as thin
 * dashes, which stay centred because both use this curve. It starts at x = -10 to keep its end
 * outside the left edge. `S` takes its first control point by reflecting the previous one: (92,
 * 202) around (148, 186) gives (204, 170), so the two halves join without a corner.
 */
const STEPS = 'M-10 188C50 164 92 202 148 186S246 160 310 186';
/**
 * Time runs from left to right. The sky and both strips of ground use `across`, so the land
 * darkens along with the sky, and the stars fill an area 100 wide from x = 196, on the dark side.
 * The dotted arc peaks at y = 59, and the sun and the moon, both at y = 92, cover it near its two
 * ends. The five things on the road follow the same order, so a new one belongs at the x that fits
 * its hour.
 */
const day = wideWindow(
  across('#FFD9A8', '#BFE9FA', '#8FC4F0', '#4B5FA8', '#253255'),
  [
    place(stars(100, 70, 16, 8), 196, 36),
    line('M36 128C80 36 216 36 262 128', '#fff', 2.6, { 'stroke-dasharray': '1 9', opacity: 0.85 }),
    place(cloud('#fff', 0.9), 106, 84, 0.55),
    ground(150, across('#A9E6C8', '#6FCFC0', '#35628F', '#2B4269'), 5, 3),
    ground(172, across('#7FDCA8', '#3CC3AF', '#27617A', '#1B4A66'), 12, 2),
    line(STEPS, '#FFF3D6', 17),
    line(STEPS, '#F2C98E', 2.4, { 'stroke-dasharray': '7 9' }),
  ],
  [
    sun(48, 92, 17),
    moon(250, 92, 15),
    place(alarmClock(), 42, 170, 0.44),
    place(coffee(), 92, 176, 0.46),
    place(briefcase(), 148, 170, 0.44),
    place(noodles(), 204, 168, 0.44),
    place(house(['#FFE9B8', '#F3C87E'], ['#8E78E0', '#5A46A6']), 256, 166, 0.44),
  ],
);

/**
 * The layers overlap on purpose: the towers end at 170 but the pavement starts at 166 and hides
 * their base, and the road from 182 covers the lower part of the pavement. Shops come before the
 * walkers at 186, and the bus is last because it is nearest. A sign is scaled with its shop, so
 * the cup at 0.2 in a shop of 1.04 is drawn at about 0.21. The cup and the shirt are lowered by 9
 * to bring them around the middle of the board.
 */
const town = wideWindow(
  down('#BFE9FA', '#FFF3DC'),
  [
    place(cloud('#fff', 0.9), 40, 66, 0.6),
    place(tower(50, 118, ['#BFD7F5', '#9DBDE8']), 98, 170),
    place(tower(44, 100, ['#D9D0FA', '#BDB0F2']), 206, 170),
    box(0, 166, WIDTH, 60, 0, '#D9C7B0'),
    box(0, 182, WIDTH, 40, 0, '#8C9BB5'),
    line(`M0 198H${WIDTH}`, '#fff', 3, { 'stroke-dasharray': '14 12' }),
  ],
  [
    place(shop({ sign: place(coffee(), -2, 9, 0.2) }), 54, 170, 1.04),
    place(
      shop({ walls: ['#E3F6F1', '#B9E6DB'], cloth: '#FFB52E', sign: place(book(), 0, 1, 0.22) }),
      150,
      170,
      1.1,
    ),
    place(
      shop({ walls: ['#F0EBFF', '#D3C9FA'], cloth: '#7C63E6', sign: place(tshirt(), 0, 9, 0.2) }),
      246,
      170,
      1.04,
    ),
    place(lantern(), 94, 180, 1.1),
    person('girl', 138, 186, 0.62, { arms: 'waving', legs: 'walking' }),
    person('guide', 182, 186, 0.62, { legs: 'walking' }),
    person('neighbour', 26, 186, 0.6, { legs: 'walking' }),
    place(bus(['#FFE05A', '#F9AE1E']), 240, 206, 0.62),
  ],
);

/**
 * The snow cap repeats the peak of the first mountain, and its lower corners (116, 94) and (153,
 * 94) lie on the slopes, so a change to that mountain's outline must be made in both paths. The
 * ground from 152 hides the feet of the mountains at 170 and 172. The walker is seen from behind,
 * which is why the backpack is drawn after the figure: it has to cover the back.
 */
const journey = wideWindow(
  down('#FFD9B8', '#FFF0D0', '#D9F3EA'),
  [
    sun(206, 92, 22),
    place(cloud('#fff', 0.9), 250, 62, 0.6),
    place(cloud('#fff', 0.8), 54, 82, 0.7),
    path('M60 170L128 78Q134 72 140 78L214 170Z', down('#9DB8E0', '#B8DCE6')),
    path('M116 94L128 78Q134 72 140 78L153 94L143 102L134 94L126 103Z', '#fff'),
    path('M150 172L216 98Q222 93 228 98L300 172Z', down('#8FC9D9', '#A5E0D6')),
    ground(152, down('#8FDCC8', '#6FD0BB'), 5, 2),
    ground(176, down('#4FC7AE', '#2BAF9C'), 9, 2),
    path(
      'M120 215C130 190 186 186 176 172C168 162 196 158 206 152L212 154C204 162 184 166 194 174C212 190 176 196 178 215Z',
      '#FFF3D6',
    ),
    place(tree(), 268, 180, 1.2),
  ],
  [
    place(signpost(), 234, 192, 0.66),
    person('colleague', 92, 202, 1.3, { legs: 'walking', turned: true }),
    place(backpack(), 92, 168, 0.5),
  ],
);

/**
 * The laid table is exported under the shorter key `table`; the other keys match their constants.
 */
export const intros = { people, home, table: laidTable, day, town, journey };
