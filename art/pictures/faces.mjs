// Pictures of Quibo, such as the faces of results, toasts and learning plans, and the pictures of the
// ingredients for a plan.
import {
  COLORS,
  ball,
  box,
  circle,
  clipped,
  disc,
  down,
  glow,
  line,
  mirror,
  oval,
  path,
  place,
  sticker,
  svg,
} from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, confetti, light, softShadow, sparkle, sun } from '../scenery.mjs';
import { plumpStar } from '../stages.mjs';
import { book, bubble, checklist, magnifier, pan, pencil, scribble, star } from '../things.mjs';

/**
 * Quibo's head, for the pills that show a result. They are only 37 units high, so the head fills its square.
 */
const head = (face) =>
  svg(48, 48, sticker(1.3, place(quibo({ face, pose: 'head' }), 23, 29.5, 0.29)));

/**
 * Gives the eight `reactions` and the three `popup_face` pictures one size and one position, so
 * that they match when the app swaps them. Quibo's origin is halfway across the square but 8.5
 * units below its middle. At a scale of 0.41 that leaves room for about 108 of Quibo's own units
 * above the origin, 67 below it and 88 to each side; a pose that reaches further is cut off at the
 * edge.
 */
const toastFace = (face, pose) => svg(72, 72, place(quibo({ face, pose }), 36, 44.5, 0.41));

/** The face that fills the screen behind a learning plan. Its eyes look out above the plan's card. */
const planFace = (face, glowing, [sky, ground]) =>
  svg(
    375,
    720,
    light(187, 300, 300, sky, 0.8),
    oval(187, 740, 330, 370, down(ground, ground, `${ground}00`)),
    place(quibo({ face, pose: 'peeking', glowing }), 182, 282, 2.62),
  );
/**
 * Each pair is [sky, ground] for `planFace`. The ground must be a colour with exactly six hex
 * digits, because `planFace` appends `00` to it for the transparent end of the gradient: `#CDF3EA`
 * becomes `#CDF3EA00`. A short form or a colour that already has an opacity would give an invalid
 * value there.
 */
const MINT_AIR = ['#CFF5EC', '#CDF3EA'];
const GOLDEN_AIR = ['#FFE9B0', '#FFE9BF'];

/** Quibo's arm as it reaches in from the left edge to hold a card. */
const arm = (colors) => [
  line('M-30 80C30 88 84 76 116 38', down(...colors), 46),
  line('M6 68C40 70 70 60 92 38', '#fff', 6, { opacity: 0.25 }),
];
/**
 * The upper and lower colour of the arm's gradient. Both teal arms share them, so that they look
 * like a pair. The right arm is the left one mirrored, which puts it at negative x, and then moved
 * by the picture's width of 150: the hand's end at x 116 goes to -116 and then to 34.
 */
const TEAL_ARM = ['#4BDCC6', '#15A69E'];
const armPicture = (colors) => svg(150, 110, arm(colors));

/**
 * A leaf whose stem is at (0, 0) before it is placed, so `turn` swings it around the stem, which
 * stays at (0, -22) near the top of the fruit. `map(leaf)` also passes an index and the array,
 * which are ignored as long as `turn` is the only parameter; a second one would receive the index.
 */
const leaf = (turn) =>
  place(path('M0 0C-7-4-8-12 0-17C8-12 7-4 0 0Z', down('#7BE0A0', '#2FB47C')), 0, -22, 0.82, turn);
/**
 * A pale highlight, tilted so that its right end is higher. The rotation names (x, y) as its
 * centre, because SVG otherwise turns around the origin and would move the highlight too: the one
 * at (-18, -12) would end up near (-22, 0).
 */
const shine = (x, y) =>
  oval(x, y, 5.5, 3, '#fff', { opacity: 0.5, transform: `rotate(-35 ${x} ${y})` });

// The ingredients that the learner adds to a pan to create a plan. They represent its pace, how much to
// speak, a skill and a topic.
const clockTomato = [
  path(
    'M0-24C18-30 30-18 29 2C28 20 16 28 0 28C-16 28-28 20-29 2C-30-18-18-30 0-24Z',
    ball('#FF9C7C', '#F2553D', '#D93E30'),
  ),
  [-62, 0, 62].map(leaf),
  circle(0, 5, 16, '#FFF9EC'),
  line('M0 5V-5M0 5L7 9', COLORS.navy, 3.4),
  shine(-18, -12),
];
/**
 * The white comes first and the yolk covers its middle. The four bars on the yolk are 4, 12, 8 and
 * 4 units long, and each is centred on y = -4, the height of the yolk's centre. If the yolk moves,
 * the bars' coordinates have to move with it.
 */
const speakingEgg = [
  path(
    'M-8-27C8-33 29-24 29-5C29 12 17 19 3 19C-2 19-5 20-9 24C-13 29-20 31-21 28C-22 25-17 21-20 15C-23 10-30 6-30-5C-30-18-20-23-8-27Z',
    down('#FFFFFF', '#E8F0F2'),
  ),
  circle(0, -4, 14.5, ball('#FFF0A0', '#FFC93A', '#FFA82A')),
  line('M-7-6V-2M-2.4-10V2M2.400-8V0M7-6V-2', '#fff', 2.8),
];
/**
 * The same star three times, from back to front: a dark one, slightly larger and 3 units lower,
 * which shows below as the biscuit's thickness, then the top, then the icing. The sprinkles are
 * listed by their centres, while `box` starts at a corner, hence the shift by half of 3 x 7. Each
 * one turns 50 degrees further than the one before, around its own centre.
 */
const starBiscuit = [
  place(plumpStar(down('#E9A15B', '#C97B3C')), 0, 3, 2.75),
  place(plumpStar(down('#FFD08A', '#F2AE62')), 0, 0, 2.6),
  place(plumpStar(down('#FF9FB4', '#F27592')), 0, 0, 1.75),
  [
    [-8, -4, '#fff'],
    [6, -7, COLORS.yellow],
    [9, 5, '#fff'],
    [-4, 8, COLORS.yellow],
    [0, 0, '#BFEFEA'],
  ].map(([x, y, color], index) =>
    box(x - 1.5, y - 3.5, 3, 7, 1.5, color, { transform: `rotate(${index * 50} ${x} ${y})` }),
  ),
];
/**
 * Nothing clips the land to the globe, so its outlines have to stay within 27 units of (0, 2). The
 * points at (14, 25) and (-10, 27) are already 26.9 away. The stalk starts just inside the globe's
 * top edge, so that no gap shows, and the leaf is shifted by (1, -6) to sit on the stalk instead
 * of on the fruit.
 */
const globeMelon = [
  circle(0, 2, 27, ball('#9BE8F5', '#45BEDB', '#2393BE')),
  path(
    'M-22-10C-14-22 0-24 4-19C8-14 0-12 1-7C2-2-6-2-9 3C-12 8-20 4-24 6Q-27-2-22-10Z',
    '#7BDE93',
  ),
  path('M7 3C13-2 22 0 26 5Q24 17 14 25C8 24 9 17 6 13C3 9 3 6 7 3Z', '#7BDE93'),
  path('M-14 16C-9 13-4 16-5 21Q-7 26-10 27Q-16 23-14 16Z', '#7BDE93'),
  line('M0-24Q0-30 4-33', '#9A6A42', 4),
  place(leaf(62), 1, -6),
  shine(-14, -12),
];

/**
 * Folder names, then picture names, in the shape that `index.mjs` merges. The pictures of the
 * ingredients get their numbers from their order in the array: `clockTomato` is `ingredient_1` and
 * `globeMelon` is `ingredient_4`, so reordering the array changes what each name shows. In
 * `img_sunrise`, the lower edge of the clip curves from y = 148 at the sides down to 169 in the
 * middle, just inside the height of 170.
 */
export const folders = {
  feedback: {
    icon1_head: head('happy'),
    icon2_head: head('sad'),
    icon7_head: head('wink'),
    icon8_head: head('worried'),
    icon9_head: head('cheering'),
    icon10_head: head('astonished'),
    img_survey: svg(
      375,
      220,
      oval(187, 116, 176, 96, glow('#C9F3EA', '#DFF6F4', '#DFF6F400')),
      softShadow(187, 206, 96, 7, 0.2),
      place(bubble('#FFE9CC', star(2)), 70, 66, 0.9, -6),
      place(mirror(bubble('#E9E4FD', scribble('#B7A6F5'))), 312, 62, 0.86, 6),
      place(checklist(), 268, 150, 1.12, 9),
      place(quibo({ face: 'happy', pose: 'pointing' }), 166, 136, 1.12),
      place(pencil(), 326, 160, 0.86, 24),
      place(sparkle(), 128, 24, 0.9),
      place(sparkle(COLORS.coral), 48, 140, 0.8),
    ),
  },

  reactions: {
    praise_1: toastFace('cheering', 'cheering'),
    praise_2: toastFace('wink', 'waving'),
    praise_3: toastFace('proud', 'hips'),
    praise_4: toastFace('happy', 'cheering'),
    try_again: toastFace('thinking', 'chin'),
    give_up: toastFace('sad', 'standing'),
    failure: toastFace('worried', 'standing'),
    reminder: toastFace('speaking', 'pointing'),
  },

  'study-lessons': {
    avatar_default: disc(
      96,
      ['#E9E4FD', '#CFC4F9'],
      place(quibo({ face: 'calm', pose: 'head' }), 46, 58, 0.54),
    ),
    bg_linear: svg(375, 360, box(0, 0, 375, 360, 0, down('#10182F00', '#10182FB0', '#10182FF0'))),
    congrat: svg(
      78,
      78,
      place(confetti(136, 96, 16, 23), 5, 4, 0.5),
      place(quibo({ face: 'cheering', pose: 'cheering' }), 39, 46, 0.34),
      place(sparkle(), 9, 60, 0.5),
      place(sparkle(), 70, 56, 0.4),
    ),
    home_outline_avatar_modal_suggest: svg(
      44,
      68,
      place(book(['#FFB08A', '#F2734F']), 22, 56, 0.38),
      place(quibo({ face: 'speaking', pose: 'standing' }), 21.5, 32, 0.265),
    ),
    popup_face_1: toastFace('worried', 'standing'),
    popup_face_2: toastFace('thinking', 'chin'),
    popup_face_3: toastFace('cheering', 'cheering'),
  },

  'learning-plans': {
    img_sunrise: svg(
      327,
      170,
      clipped(
        'M0 20Q0 0 20 0H307Q327 0 327 20V148Q163 190 0 148Z',
        box(0, 0, 327, 170, 0, down('#FFD9A8', '#FFEBC4', '#FFF7E2')),
        sun(163, 92, 56),
        place(cloud('#fff', 0.8), 60, 48, 0.6),
        place(cloud('#fff', 0.7), 270, 38, 0.5),
        oval(60, 168, 170, 52, down('#7FDCCB', '#4FCDB9')),
        oval(270, 172, 160, 56, down('#52CFBB', '#27B9A8')),
        softShadow(163, 151, 42, 5),
        place(quibo({ face: 'happy', pose: 'waving' }), 163, 107, 0.68),
      ),
    ),
    ...Object.fromEntries(
      [clockTomato, speakingEgg, starBiscuit, globeMelon].map((food, index) => [
        `ingredient_${index + 1}`,
        svg(72, 72, sticker(1.4, place(food, 36, 37.5, 0.93))),
      ]),
    ),
    img_pan: svg(320, 124, place(pan(), 160, 34)),
    img_left_arm: armPicture(TEAL_ARM),
    img_left_arm_orange: armPicture(['#FFD76A', '#F79A2B']),
    img_right_arm: svg(150, 110, place(mirror(arm(TEAL_ARM)), 150, 0)),
    img_finished_face: planFace('cheering', true, GOLDEN_AIR),
    img_unfinished_face: planFace('happy', false, MINT_AIR),
    img_well_done_face: planFace('wink', false, MINT_AIR),
  },

  'personal-lesson-sets': {
    img_empty: svg(
      220,
      180,
      oval(110, 100, 106, 76, glow('#C9F3EA', '#DFF6F4', '#DFF6F400')),
      [
        [-58, -12, -12],
        [60, -16, 12],
      ].map(([x, y, turn]) =>
        place(
          [
            box(-26, -34, 52, 68, 9, '#fff'),
            box(-26, -34, 52, 68, 9, 'none', {
              stroke: '#A9DCD6',
              'stroke-width': 3,
              'stroke-dasharray': '7 6',
            }),
            line('M-8 0H8M0-8V8', '#8FD3CB', 4),
          ],
          110 + x,
          92 + y,
          1,
          turn,
        ),
      ),
      softShadow(110, 164, 50, 6, 0.2),
      place(quibo({ face: 'thinking', pose: 'chin' }), 108, 110, 0.82),
      place(sparkle(COLORS.coral), 30, 34, 0.7),
    ),
  },

  dictionary: {
    empty: svg(
      150,
      150,
      oval(75, 78, 74, 66, glow('#C9F3EA', '#DFF6F4', '#DFF6F400')),
      softShadow(70, 136, 42, 5, 0.2),
      place(book(), 34, 106, 0.62, -14),
      place(quibo({ face: 'thinking', pose: 'hips' }), 74, 86, 0.74),
      place(magnifier(), 116, 104, 0.62, -8),
      place(sparkle(COLORS.coral), 18, 40, 0.6),
    ),
  },
};
