// Pictures that are nothing but Quibo: result heads, toast faces, avatars, the faces behind a plan.
import {
  COLORS,
  box,
  clipped,
  down,
  glow,
  line,
  mirror,
  oval,
  place,
  sticker,
  svg,
} from '../kit.mjs';
import { quibo } from '../quibo.mjs';
import { cloud, confetti, light, softShadow, sparkle, sun } from '../scenery.mjs';
import { book, magnifier, pan } from '../things.mjs';

/** A head for the result pills: 37 units high there, so it fills its square. */
const head = (face) =>
  svg(48, 48, sticker(1.3, place(quibo({ face, pose: 'head' }), 23, 29.5, 0.29)));

const toastFace = (face, pose) => svg(72, 72, place(quibo({ face, pose }), 36, 44.5, 0.41));

/** The face that fills the screen behind a learning plan; its eyes show above the plan's card. */
const planFace = (face, glowing, [sky, ground]) =>
  svg(
    375,
    720,
    light(187, 300, 300, sky, 0.8),
    oval(187, 740, 330, 370, down(ground, ground, `${ground}00`)),
    place(quibo({ face, pose: 'peeking', glowing }), 182, 282, 2.62),
  );
const MINT_AIR = ['#CFF5EC', '#CDF3EA'];
const GOLDEN_AIR = ['#FFE9B0', '#FFE9BF'];

/** Quibo's arm as it reaches in from the left edge to hold a card. */
const arm = (colors) => [
  line('M-30 80C30 88 84 76 116 38', down(...colors), 46),
  line('M6 68C40 70 70 60 92 38', '#fff', 6, { opacity: 0.25 }),
];
const TEAL_ARM = ['#4BDCC6', '#15A69E'];
const armPicture = (colors) => svg(150, 110, arm(colors));

export const folders = {
  feedback: {
    icon1_head: head('happy'),
    icon2_head: head('sad'),
    icon7_head: head('wink'),
    icon8_head: head('worried'),
    icon9_head: head('cheering'),
    icon10_head: head('astonished'),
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
    avatar_default: svg(
      96,
      96,
      clipped(
        'M48 0A48 48 0 0 1 48 96A48 48 0 0 1 48 0Z',
        box(0, 0, 96, 96, 0, down('#E9E4FD', '#CFC4F9')),
        place(quibo({ face: 'calm', pose: 'head' }), 46, 58, 0.54),
      ),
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
