// The pictures of the learn feed and its results, of the road map, and of the tutor's cards.
import {
  COLORS,
  across,
  box,
  circle,
  clipped,
  down,
  faded,
  glow,
  line,
  mirror,
  oval,
  path,
  place,
  slant,
  svg,
} from '../kit.mjs';
import { CAST } from '../course/cast.mjs';
import { bust } from '../course/people.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import {
  cloud,
  confetti,
  hills,
  lantern,
  light,
  rays,
  softShadow,
  sparkle,
  stars,
  tree,
} from '../scenery.mjs';
import { feast, morning, roundButton } from '../scenes.mjs';
import { book, bubble, crown, cup, gift, laurel, padlock, pencil, voice } from '../things.mjs';
import { pictures as stageIcons } from '../stages.mjs';
import { pictures as roadPictures } from './roads.mjs';

/**
 * Returns the outline of a rectangle with round corners as path data, for use as the shape given
 * to `clipped`. The top left corner is at (0, 0), so a drawing around its own middle has to be
 * moved afterwards: `portrait` clips to 52 x 66 and then shifts by -26 and -33. Each corner is a
 * quadratic curve with its control point at the sharp corner, which is close to a quarter circle
 * but not exactly one. For example, `rounded(52, 66, 10)` starts with M10 0H42Q52 0 52 10V56. Keep
 * `corner` at or below half the shorter side, or the straight edges run backwards.
 */
const rounded = (width, height, corner) =>
  `M${corner} 0H${width - corner}Q${width} 0 ${width} ${corner}V${height - corner}Q${width} ${height} ${width - corner} ${height}H${corner}Q0 ${height} 0 ${height - corner}V${corner}Q0 0 ${corner} 0Z`;

/**
 * The background of a topic's card: calm on the left, where white text is shown, and lively on the right.
 */
const topicGround = (colors, hillColors, seed) => [
  box(0, 0, 351, 160, 0, slant(...colors)),
  circle(290, 70, 120, glow('#FFFFFF55', '#FFFFFF22', '#FFFFFF00')),
  stars(351, 100, 16, seed),
  hills(351, 128, 160, hillColors[0], { seed, swell: 22, count: 2 }),
  hills(351, 146, 160, hillColors[1], { seed: seed + 3, swell: 14, count: 3 }),
];

/** The portrait of a person to talk with, in a frame 60 wide and 74 high around (0, 0). */
const portrait = (person, ground) => [
  box(-30, -35, 60, 74, 13, '#14264A', { opacity: 0.14 }),
  box(-30, -37, 60, 74, 13, '#fff'),
  place(
    clipped(
      rounded(52, 66, 10),
      box(0, 0, 52, 66, 0, down(...ground)),
      place(bust(person), 26, 33, 0.52),
    ),
    -26,
    -33,
  ),
];

/** A piece of the road that leads from the lower left to a flag. */
const road = [
  path(
    'M30 176C70 150 180 156 176 124C172 98 96 108 110 84C118 70 150 70 170 66L176 70C158 78 134 80 134 88C136 104 214 92 214 126C214 158 118 156 92 180Z',
    '#FFF3D6',
  ),
  line('M66 174C110 158 196 158 195 126C192 102 124 112 122 88', '#F2C98E', 3, {
    'stroke-dasharray': '7 8',
  }),
];
/**
 * A flag whose pole has its foot at (0, 0) and rises to y -46, so whoever places it gives the
 * point on the ground. `vectorMission` puts it at (176, 70), which is a corner of the upper end of
 * `road`; at size 0.9 the pole then reaches up to about y 29. The cloth begins at x 2, inside the
 * half width of 2.5 that the pole's stroke covers, so no gap shows between them.
 */
const flag = [
  line('M0 0V-46', '#B9785A', 5),
  path('M2-46C12-52 20-40 34-46V-22C20-16 12-28 2-22Z', down('#FFA27C', '#F26F4C')),
];

/**
 * A book inside an arrow that turns back, on a pale disc with a yellow rim 4.5 wide. The arc has
 * radius 20 and runs over the top from (12, 17) to (44, 17), which puts its centre at (28, 29) and
 * its highest point at y 9. With half its stroke it reaches y 7.2, so it stays on the pale disc,
 * whose top is at y 5.5. The two short strokes that meet at (45, 17.5) form the arrowhead; move
 * them together with the end of the arc.
 */
const practice = svg(
  56,
  56,
  circle(28, 28, 27, down('#FFE9A8', '#FFC14A')),
  circle(28, 28, 22.5, '#FFF9E9'),
  place(book(), 28, 30, 0.33),
  line('M12 17A20 20 0 0 1 44 17M45 9V17.5H36.5', COLORS.coral, 3.6),
);

/**
 * The ground of `img_open_pro`, with the rays and the light centred on (262, 70) because the
 * character and the crown are placed there later. Those two are added outside this clip, so the
 * round card doesn't cut them. The oval has its centre at y 148, below the lower edge at 140, and
 * the clip leaves only a low mound from y 122 down. Size and corner are the same as in
 * `img_blur_pro`, so both cards have the same outline; change them together.
 */
const feastOfCrown = clipped(
  rounded(343, 140, 16),
  box(0, 0, 343, 140, 0, slant('#3D2F73', '#5A46A6', '#8E78E0')),
  stars(343, 120, 24, 19),
  place(rays(170, '#FFE99A', 12, 0.5), 262, 70),
  light(262, 70, 92, '#FFE6A0', 0.5),
  oval(262, 148, 130, 26, '#7C66CF'),
  confetti(343, 90, 16, 4),
);

/**
 * One row of the blurred list in `img_blur_pro`: a white bar, a disc halfway down it, and two
 * strips in place of text. `width` is the length of the upper strip and the lower one gets 60
 * percent of it, so 150 gives 90. The rows are 34 high and start at 10, 52 and 94, which leaves
 * gaps of 8 and ends the last row at 128, inside the card's 140. The result is a list, and the
 * caller writes it into a template string, so it has to flatten and join the rows first; otherwise
 * commas would end up between the shapes.
 */
const lockedLesson = (y, width) => [
  box(18, y, 307, 34, 10, '#fff', { opacity: 0.8 }),
  circle(38, y + 17, 10, '#BFEBE6'),
  box(58, y + 8, width, 7, 3.5, '#C4DDE0'),
  box(58, y + 20, width * 0.6, 5, 2.5, '#DCEBEC'),
];

/**
 * The height of the road map, used for the picture, for its ground and for the lower edge of the
 * three layers of hills. The five colours of the ground stretch with it, but the tops of the hills
 * at 1500, 1570 and 1640, the islands at the right edge and the reach of the stars are fixed
 * numbers. A new height therefore needs those moved by hand, or the hills grow taller or fall
 * outside the picture. The hills are drawn from the back to the front, so the lowest layer has to
 * stay last.
 */
const HEIGHT_OF_MAP = 1700;
/**
 * The background of the road map. If the map is longer than this picture, the app repeats the top of the
 * picture, so only stars are drawn there.
 */
const roadMap = svg(
  375,
  HEIGHT_OF_MAP,
  box(0, 0, 375, HEIGHT_OF_MAP, 0, down('#1B2647', '#253255', '#24406A', '#1F5570', '#1D6B78')),
  stars(375, 1150, 130, 41),
  [
    [330, 190, 0.5, 0.1],
    [40, 430, 0.7, 0.07],
    [345, 700, 0.8, 0.08],
    [20, 1010, 0.6, 0.08],
    [350, 1250, 0.7, 0.09],
  ].map(([x, y, size, opacity]) => place(cloud('#DFF6F4', opacity), x, y, size * 1.6)),
  [
    [364, 318],
    [368, 868],
    [362, 1118],
  ].map(([x, y], index) => [
    oval(x, y + 6, 44, 13, '#2C7F86', { opacity: 0.8 }),
    oval(x, y + 2, 44, 11, '#39A79F', { opacity: 0.8 }),
    faded(
      0.85,
      place(index === 1 ? lantern() : tree('#2FAE9F'), x - 8, y, 0.62),
      place(index === 1 ? tree('#2FAE9F') : lantern(), x + 14, y + 1, 0.5),
    ),
  ]),
  hills(375, 1500, HEIGHT_OF_MAP, down('#217A82', '#1B6672'), { seed: 4, swell: 40, count: 2 }),
  hills(375, 1570, HEIGHT_OF_MAP, down('#1F9490', '#187A7E'), { seed: 9, swell: 34, count: 3 }),
  hills(375, 1640, HEIGHT_OF_MAP, down('#27B3A4', '#1B8F8B'), { seed: 15, swell: 26, count: 2 }),
);

/**
 * The finished pictures, grouped by folder and then by name. Within a picture, later arguments are
 * painted over earlier ones, which is why grounds and soft shadows come before the characters. The
 * icons of the stages are split by their names: one that ends in a digit goes to
 * `learn-feed-results` and the others go to `stage-map`, so each lands in exactly one of the two.
 * A renamed icon can thus change folders. Those icons are spread last, so one with the name of a
 * picture above would replace it, while `roadPictures` comes first and would give way.
 */
export const folders = {
  'learn-feed': {
    ...roadPictures,
    vectorMission: svg(
      260,
      190,
      oval(130, 108, 128, 80, glow('#BFEFE6', '#DFF6F4', '#DFF6F400')),
      oval(130, 168, 118, 20, down('#6FD6C2', '#3CC3AF')),
      road,
      place(tree(), 42, 156, 0.9),
      place(tree('#52CFBB'), 226, 150, 0.75),
      place(flag, 176, 70, 0.9),
      softShadow(84, 166, 32, 4),
      place(quibo({ face: 'happy', pose: 'pointing' }), 84, 132, 0.52),
      place(sparkle(), 218, 36, 0.9),
    ),
    img_cup_learnfeed: svg(
      240,
      220,
      place(rays(110, '#FFD65A', 12, 0.55), 120, 106),
      place(laurel(), 120, 112, 1.72),
      softShadow(120, 196, 50, 6, 0.25),
      place(cup(), 120, 116, 1.5),
      place(sparkle('#FFFFFF'), 62, 44, 1),
      place(sparkle(), 186, 36, 1.2),
    ),
    on_boading_avatar_skeleton: svg(68, 68, box(0, 0, 68, 68, 14, down('#EEF4F4', '#E2ECEC')), [
      line('M26 21Q24 14 19 12M41 21Q43 11 49 9', '#D0DEDF', 3),
      circle(18, 11.5, 3, '#D0DEDF'),
      circle(50, 9, 5, '#D0DEDF'),
      path(
        'M34 19C50 19 59 29 59 44C59 56 49 61 34 61C19 61 9 56 9 44C9 29 18 19 34 19Z',
        '#D0DEDF',
      ),
      circle(25, 39, 4, '#EEF4F4'),
      circle(43, 39, 4, '#EEF4F4'),
    ]),
    img_blur_pro: svg(
      343,
      140,
      clipped(
        rounded(343, 140, 16),
        box(0, 0, 343, 140, 0, down('#DFF6F4', '#C9EFE9')),
        `<g filter="url(#blur_3)">${[lockedLesson(10, 150), lockedLesson(52, 190), lockedLesson(94, 130)].flat(Infinity).join('')}</g>`,
        circle(171, 70, 58, glow('#FFFFFFe0', '#FFFFFF80', '#FFFFFF00')),
      ),
      place(padlock(), 171, 76, 0.9),
      place(crown(), 171, 31, 0.4),
    ),
    img_open_pro: svg(
      343,
      140,
      feastOfCrown,
      place(quibo({ face: 'cheering', pose: 'cheering' }), 262, 88, 0.62),
      place(crown(), 257, 44, 0.4, -4),
    ),
    img_bg_item_learn: svg(
      351,
      160,
      topicGround(['#1A8F94', '#1CB6AC', '#4BD8BC'], ['#17A39C', '#149089'], 6),
    ),
    icon_9_full: svg(
      88,
      88,
      place(
        quibo({ face: 'worried', pose: 'holding', holding: place(padlock(), 0, 40, 0.52) }),
        42,
        52,
        0.5,
      ),
    ),
    img_my_practice: practice,
    bg_onboard: svg(
      351,
      160,
      topicGround(['#2B3C6B', '#4A5FA5', '#A38FE8'], ['#5F6FC0', '#4A59A6'], 14),
    ),
    img_crown: svg(64, 64, place(crown(), 32, 35, 0.6)),
    img_gift_2024: svg(
      120,
      120,
      light(60, 62, 58, '#FFE08A', 0.7),
      softShadow(60, 104, 36, 4),
      place(gift(['#8F7BE8', '#6A54C9']), 60, 66, 0.9),
      place(sparkle(), 18, 30, 0.9),
      place(sparkle(COLORS.coral), 104, 24, 0.7),
    ),
  },

  'learn-feed-results': {
    completeCourse: svg(375, 340, [
      place(rays(230, '#7FE6D2', 14, 0.45), 187, 150),
      light(187, 150, 170, '#8FF0DC', 0.4),
      box(0, 230, 375, 111, 0, down('#25325500', COLORS.navy)),
      place(laurel(), 187, 154, 2.1),
      circle(187, 150, 66, '#1F2B4D', { opacity: 0.35 }),
      confetti(375, 210, 36, 8),
      place(sparkle(), 70, 60, 1.4),
      place(sparkle('#fff'), 306, 84, 1),
    ]),
    img_plus: svg(48, 48, place(roundButton(line('M0-10V10M-10 0H10', '#fff', 5)), 24, 24)),
    img_welcome_2: svg(
      375,
      394,
      confetti(375, 300, 46, 17),
      [
        [40, 70, 1.3],
        [338, 108, 1],
        [300, 40, 0.7],
        [70, 210, 0.8],
      ].map(([x, y, size], index) =>
        place(sparkle(index % 2 ? '#fff' : COLORS.yellow), x, y, size),
      ),
    ),
    ...Object.fromEntries(Object.entries(stageIcons).filter(([name]) => /\d$/.test(name))),
  },

  'stage-map': {
    bg_maps: roadMap,
    img_summary_learn: svg(
      375,
      812,
      box(0, 0, 375, 812, 0, down('#1B2647', '#24577A', '#1CA39F', '#7FDCCB')),
      stars(375, 200, 40, 12),
      feast(187, 140, 130),
      confetti(375, 180, 26, 23),
      hills(375, 204, 330, down('#FFFFFF', '#FFFFFF00'), {
        seed: 6,
        swell: 22,
        count: 4,
        opacity: 0.22,
      }),
      place(quibo({ face: 'proud', pose: 'hips' }), 187, 136, 0.86),
    ),
    img_satisfaction_survey: svg(
      375,
      812,
      morning(375, 812, { horizon: 262, seed: 21 }),
      place(tree(), 330, 350, 1.5),
      place(tree('#52CFBB'), 292, 362, 1.2),
      place(lantern(), 250, 372, 1.2),
    ),
    img_lumora: svg(
      185,
      185,
      softShadow(90, 172, 52, 5, 0.25),
      place(quibo({ face: 'speaking', pose: 'waving' }), 88, 112, 0.93),
    ),
    ...Object.fromEntries(Object.entries(stageIcons).filter(([name]) => !/\d$/.test(name))),
  },

  'ai-tutor': {
    img_bg_item_quibo_2: svg(
      343,
      89,
      box(
        0,
        0,
        343,
        89,
        0,
        across('#25325500', '#253255A8', '#253255', '#253255', '#2C4C74', '#2A7484'),
      ),
      circle(318, 44, 60, glow('#FFE08A66', '#FFE08A22', '#FFE08A00')),
      stars(343, 80, 12, 31),
      place(quibo({ face: 'happy', pose: 'head' }), 312, 62, 0.42),
    ),
    img_bg_item_quibo_world: svg(
      140,
      86,
      clipped(
        rounded(140, 86, 14),
        box(0, 0, 140, 86, 0, slant('#5846A8', '#7C66CF', '#B7A6F5')),
        circle(112, 40, 44, glow('#FFF3CF88', '#FFF3CF33', '#FFF3CF00')),
        stars(140, 60, 12, 3),
        hills(140, 74, 86, '#4A3A94', { seed: 6, swell: 14, count: 2 }),
      ),
    ),
    img_own_situation: svg(
      351,
      200,
      clipped(
        rounded(351, 200, 20),
        box(0, 0, 351, 200, 0, slant('#F1ECFF', '#E3F6F6', '#C9F3E8')),
        circle(268, 92, 130, glow('#FFFFFFD0', '#FFFFFF60', '#FFFFFF00')),
        hills(351, 176, 200, '#8FE3D2', { seed: 9, swell: 16, count: 3, opacity: 0.6 }),
      ),
      place(portrait(CAST.attendant, ['#FFE3D6', '#FFC9B0']), 226, 62, 1, -9),
      place(portrait(CAST.driver, ['#D6ECFF', '#A9D3F8']), 314, 64, 1, 8),
      place(portrait(CAST.doctor, ['#E6DEFF', '#C6B8FA']), 270, 50, 1.08, 1),
      softShadow(270, 186, 40, 5, 0.2),
      place(
        quibo({ face: 'wink', pose: 'holding', holding: place(pencil(), 30, 30, 0.78, 28) }),
        270,
        146,
        0.62,
      ),
      place(mirror(bubble('#fff', voice())), 215, 128, 0.42),
      place(sparkle('#FFC02E'), 328, 124, 1),
      place(sparkle('#B7A6F5'), 190, 28, 0.7),
    ),
    img_bg_letgo: svg(
      61,
      33,
      box(1, 3, 59, 29, 14.5, '#C75A32'),
      box(1, 1, 59, 28, 14, down('#FFAE84', '#FF7F4C')),
      words("Let's go", 30.5, 19, 11.5, '#fff', { weight: '700Bold', centred: true }),
    ),
  },
};
