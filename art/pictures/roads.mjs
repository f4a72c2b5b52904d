// The pictures on the two roads of the Learn tab: bubbles, buttons, badges, and what is at the ends of the
// roads.
import { COLORS, box, circle, down, glow, line, mirror, oval, path, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, lantern, light, softShadow, sparkle, stars, tree } from '../scenery.mjs';
import { book, bubble, clapper, clock, headphones, scribble, star, voice } from '../things.mjs';

/**
 * The upper and the lower colour of a gradient, kept as a pair to be spread into `down`.
 */
const CORAL = ['#FFA27C', '#F26F4C'];
const MINT = ['#3BDDB2', COLORS.teal];

/** A flash of lightning, 30 x 44, around (0, 0). */
const flash = (fill = down('#FFE36B', '#FFA928')) =>
  path('M5-22L-14 3H-3L-6 22L14-5H3L8-22Z', fill, {
    stroke: fill,
    'stroke-width': 4,
    'stroke-linejoin': 'round',
  });

/** A word card, 40 x 30, around (0, 0). */
const wordCard = (inside, paper = '#fff') => [
  box(-20, -14, 40, 30, 6, '#8A3A08', { opacity: 0.22 }),
  box(-20, -15, 40, 30, 6, paper),
  inside,
];

/** The disc behind a level's number. It is as large as the pulsing disc of the selected level. */
const levelBubble = (rim, face, shadow) =>
  svg(
    64,
    64,
    circle(32, 34.5, 27, glow(`${shadow}66`, `${shadow}33`, `${shadow}00`)),
    circle(32, 32, 24, down(...rim)),
    circle(32, 32, 21, down(...face)),
  );

/**
 * A round button that fills its picture to the edge. The shine at the upper left is painted after
 * `thing`, so a large `thing` would pass beneath it.
 */
const lessonDisc = (colors, thing) =>
  svg(
    64,
    64,
    circle(32, 32, 32, down(...colors)),
    thing,
    line('M7 25A26 26 0 0 1 22 8', '#fff', 3, { opacity: 0.4 }),
  );

/**
 * The weights are drawn once for each side by multiplying their distance by -1 or 1. On the right
 * the inner one covers x 12 to 22 and the outer one 22 to 30, so they touch, and the bar's end at
 * 26 is hidden.
 */
const dumbbell = [
  box(-26, -4, 52, 8, 4, '#DCE6F4'),
  [-1, 1].map((side) => [
    box(side * 17 - 5, -17, 10, 34, 5, down('#5B72AE', COLORS.navy)),
    box(side * 26 - 4, -11, 8, 22, 4, down('#4B6398', '#1B2647')),
  ]),
];

/**
 * A page of a wall calendar, 60 x 60. The ticks are at longer and longer intervals, like the days on which
 * to review a lesson.
 */
const calendar = [
  box(-30, -28, 60, 60, 10, down('#FFFFFF', '#E6F5F3'), { stroke: '#BFE3DF', 'stroke-width': 2 }),
  path('M-30-12V-18Q-30-28-20-28H20Q30-28 30-18V-12Z', down(...CORAL)),
  line('M-14-33V-24M14-33V-24', COLORS.navy, 5),
  [0, 1, 2, 3, 4, 5, 6, 7].map((day) => {
    // Lays the eight days out in two rows of four, 12 apart across and 15 apart down. Day 7 has
    // column 3 and row 1, which gives (18, 16).
    const [x, y] = [-18 + (day % 4) * 12, 1 + Math.floor(day / 4) * 15];
    // The ticked days are 1, 2 and 4 apart, so each interval is double the one before. The other
    // days get a smaller grey dot.
    return [0, 1, 3, 7].includes(day)
      ? [
          circle(x, y, 5.4, COLORS.mint),
          line(`M${x - 2.2} ${y}L${x - 0.5} ${y + 1.9}L${x + 2.6} ${y - 2}`, '#fff', 1.8),
        ]
      : circle(x, y, 3.6, '#D5E3E6');
  }),
];

/**
 * The order gives the depth: dark clouds behind the character, then the book, then the pale clouds
 * in front of it. The stars are made for a width of 269 and moved by 14, which leaves the same
 * margin at both sides.
 */
const transition = svg(
  297,
  215,
  circle(148, 106, 106, glow('#3FA9B8a0', '#3A86A650', '#3A86A600')),
  place(stars(269, 140, 20, 9), 14, 6),
  place(cloud('#3E6488'), 44, 160, 0.8),
  place(cloud('#36597C'), 256, 146, 0.7),
  place(quibo({ face: 'cheering', pose: 'cheering' }), 148, 97, 0.84),
  place(book(), 148, 167, 1.3),
  place(cloud('#C9E9EC'), 92, 194, 0.95),
  place(cloud('#C9E9EC'), 210, 194, 0.85),
  place(cloud('#fff'), 152, 196, 1.1),
  place(bubble(down(...CORAL), voice('#fff')), 250, 58, 0.74),
  place(mirror(bubble('#fff', scribble('#8FD9CE'))), 46, 76, 0.66),
  place(sparkle(), 214, 20, 0.8),
  place(sparkle('#fff'), 82, 30, 0.6),
);

/**
 * The tree and the lantern are placed by their feet, near the middle of the ground at y 90. The
 * character is placed by a point further up its body, so its y is 25 less than that of its shadow;
 * a change of its size needs a new distance.
 */
const roadEnd = svg(
  170,
  104,
  oval(85, 90, 82, 13, down('#A5E8D8', '#6FD6C2')),
  place(tree(), 20, 88, 0.7),
  place(lantern(), 142, 90, 0.86),
  softShadow(74, 93, 24, 3),
  place(quibo({ face: 'happy', pose: 'waving' }), 74, 68, 0.4),
  place(bubble(down(...CORAL), scribble('#fff')), 122, 24, 0.44),
  place(sparkle(), 36, 26, 0.6),
);

/**
 * The tail of the bubble points left to the character's head. The words are centred on x 95, the
 * middle of the bubble without its tail, and are part of the picture, so a longer text needs a
 * wider bubble.
 */
const roadHeader = svg(
  150,
  44,
  place(quibo({ face: 'happy', pose: 'head' }), 23, 29, 0.3),
  path(
    'M60 5H130A14 14 0 0 1 144 19V24A14 14 0 0 1 130 38H60A14 14 0 0 1 47 28L41 24Q39 22 41 20.5L46 18A14 14 0 0 1 60 5Z',
    down('#E9FAF6', '#CFF2EB'),
  ),
  words("Let's talk!", 95, 26.5, 14, '#158F87', { weight: '700Bold', centred: true }),
);

/**
 * The pictures by name, without a folder; the learn feed spreads them into its own. `levelBubble`
 * adds two digits for opacity to its last colour, so that one must be written as # and six digits,
 * as in #1CB6AC, which becomes #1CB6AC66. Its rim and face are spread into gradients, which is why
 * the open level gives white twice.
 */
export const pictures = {
  practice_button: svg(
    67,
    56,
    box(5, 9, 56, 44, 17, '#D9600A'),
    box(5, 7, 56, 44, 17, down('#FFB44A', '#FF7A12')),
    line('M10 20Q11 13 18 12', '#fff', 2.4, { opacity: 0.55 }),
    place(wordCard('', '#FFE3BC'), 28, 30, 0.82, -16),
    place(wordCard(''), 34, 30, 0.82, 6),
    place(flash(down('#FF9F2E', '#F26A10')), 34, 30, 0.5, 6),
  ),
  img_transition: transition,
  img_road_end: roadEnd,
  img_road_header: roadHeader,
  img_support_chat: svg(
    48,
    48,
    circle(24, 24, 23, down(...MINT)),
    circle(24, 24, 19.5, '#F0FBFA'),
    place(quibo({ face: 'happy', pose: 'peeking' }), 24, 27, 0.22),
    place(headphones(COLORS.navy), 24, 25, 0.36),
  ),
  img_tooltip_practice: svg(
    96,
    40,
    path(
      'M12 9H40L46 2.5Q48 .8 50 2.5L56 9H84A11 11 0 0 1 95 20V27A11 11 0 0 1 84 38H12A11 11 0 0 1 1 27V20A11 11 0 0 1 12 9Z',
      COLORS.navy,
    ),
    words('Ôn tập ngay nhé!', 48, 27, 9.6, '#fff', { weight: '600SemiBold', centred: true }),
  ),
  img_lesson_practice: lessonDisc(['#FFD08A', '#FF9A4D'], place(dumbbell, 32, 33, 0.72, -24)),
  img_lesson_video: lessonDisc(['#CFC4F9', '#8E78E0'], place(clapper(), 32, 33, 0.42)),
  img_badge_situation: svg(
    28,
    16,
    box(0, 0, 28, 16, 8, '#fff'),
    box(1.5, 1.5, 25, 13, 6.5, down('#9C86F0', '#7C63E6')),
    words('AI', 6, 11.4, 9, '#fff'),
    place(sparkle('#FFE36B'), 20, 8, 0.36),
  ),
  img_review_mission: svg(
    180,
    150,
    oval(90, 134, 78, 13, down('#BFEFE6', '#8FE0D0')),
    light(90, 70, 74, '#8FF0DC', 0.35),
    place(calendar, 34, 80, 0.95, -8),
    place(clock(), 150, 84, 0.62, 8),
    softShadow(92, 136, 34, 4),
    place(quibo({ face: 'happy', pose: 'pointing' }), 94, 96, 0.6),
    place(star(1, 10), 140, 32),
    place(sparkle('#fff'), 36, 26, 0.7),
  ),
  img_level_open: levelBubble(['#8FE8D2', '#4DCFB9'], ['#FFFFFF', '#FFFFFF'], '#1CB6AC'),
  img_level_locked: levelBubble(['#D9DEE6', '#CBD2DC'], ['#EDF0F4', '#E2E6EC'], '#9AA6B8'),
};
