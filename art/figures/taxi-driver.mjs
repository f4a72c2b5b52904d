// The taxi driver with whom the learner can talk freely. He sits in his taxi. The picture is 375 x 812, and
// its upper part stays free for his words. His arm, mouth and eyes move independently.
import { CAST } from '../course/cast.mjs';
import { INK, SKINS, eye, face, shutEye } from '../course/head.mjs';
import { box, clipped, down, line, mirror, oval, path, place } from '../kit.mjs';
import { tower } from '../course/places.mjs';
import { cloud, WALLS } from '../scenery.mjs';
import { bonnet, cab, wheel } from './taxi.mjs';

const HEAD = { x: 187, y: 412, size: 2.5 };
const [, SKIN, SHADE] = SKINS[CAST.driver.skin];
const SHIRT = CAST.driver.wears[1];
const NAVY = '#253255';

const finger = (d, width = 13) => [line(d, SHADE, width + 2.4), line(d, SKIN, width)];

/** The driver's hands, drawn around (0, 0) with the wrist at the bottom. */
const HANDS = {
  fist: [
    box(-20, -17, 40, 34, 15, SKIN),
    line('M-9-15V-3M1-16V-3M11-15V-3', SHADE, 2.4),
    finger('M-14 6Q-4 9 6 4', 11),
  ],
  open: [
    finger('M-14-6L-21-34'),
    finger('M-4-10L-6-42'),
    finger('M6-10L9-40'),
    finger('M14-4L23-29', 12),
    finger('M-12 10L-31-6', 12),
    box(-20, -16, 40, 36, 16, SKIN),
    line('M-9 4Q2-1 10 7', SHADE, 2.4),
  ],
  thumb: [
    finger('M-6-8L-8-36', 15),
    box(-20, -15, 40, 34, 14, SKIN),
    line('M-2-5H16M-2 3H17M-1 11H15', SHADE, 2.4),
  ],
  pointing: [
    finger('M-9-8L-17-31', 12),
    box(-19, -15, 38, 33, 15, SKIN),
    line('M-3-12V1M6-12V1', SHADE, 2.4),
  ],
};

/**
 * The arm on the right of the picture. It bends at `elbow` and ends in a hand at [x, y], which is turned by
 * `turn` degrees.
 */
function arm(elbow, [x, y], hand, turn = 0) {
  const bend = elbow.join(' ');
  const cuff = elbow.map((value, axis) => value + ([x, y][axis] - value) * 0.62);
  return [
    line(`M${bend}L${x} ${y}`, SKIN, 27),
    line(`M268 564L${bend}L${cuff.map(Math.round).join(' ')}`, down('#7FA9E9', '#4F7ECF'), 42),
    place(HANDS[hand], x, y, 1, turn),
  ];
}
const resting = arm([312, 640], [262, 676], 'fist', 38);

const TORSO = 'M104 830L98 590Q98 546 140 532L187 548L234 532Q276 546 276 590L270 830Z';
const body = [
  cab,
  path(TORSO, down(...SHIRT)),
  clipped(
    TORSO,
    line('M122 530L268 742', '#2F3A5E', 17),
    line('M122 530L268 742', '#fff', 2, { opacity: 0.2 }),
  ),
  path('M164 480H210V530Q187 566 164 530Z', SHADE),
  path('M178 552H196L200 640L187 656L174 640Z', NAVY),
  path('M160 520L148 546L176 572L187 548Z', '#fff'),
  path('M214 520L226 546L198 572L187 548Z', '#fff'),
  box(214, 590, 32, 24, 5, '#FFD64A'),
  place(face({ ...CAST.driver, isBare: true }), HEAD.x, HEAD.y, HEAD.size),
  wheel,
  place(mirror(resting), 2 * HEAD.x, 0),
  bonnet,
];

const inside = (d, ...parts) => [path(d, INK), clipped(d, parts)];
const tongue = (y) => oval(0, y, 6, 4, '#FF8A7A');
/**
 * The mouth's pictures: closed, slightly open, wide as in "a", round as in "o", with teeth as in "s", and
 * pressed together as in "m".
 */
const MOUTHS = [
  line('M-8.5 12.5Q0 20 8.5 12.5', INK, 2.6),
  inside('M-8 12.5Q0 14.5 8 12.5Q6 19.5 0 19.5Q-6 19.5-8 12.5Z', tongue(20)),
  inside(
    'M-9.5 11Q0 13 9.5 11Q9 24 0 24Q-9 24-9.5 11Z',
    box(-7, 9, 14, 5.2, 1.5, '#fff'),
    tongue(23),
  ),
  inside(
    'M0 11.5C4.6 11.5 5.6 14.5 5.6 17C5.6 20.5 3.4 22.5 0 22.5C-3.4 22.5-5.6 20.5-5.6 17C-5.6 14.5-4.6 11.5 0 11.5Z',
    tongue(22.5),
  ),
  inside(
    'M-9.5 12Q0 13.5 9.5 12Q8 20 0 20Q-8 20-9.5 12Z',
    box(-9, 10, 18, 5.6, 1, '#fff'),
    box(-6, 17.2, 12, 5, 1, '#fff'),
  ),
  [line('M-7 14.5Q0 16.5 7 14.5', INK, 2.6), line('M-4 19Q0 20.2 4 19', SHADE, 2)],
];

const happyEye = (x) => line(`M${x - 4.5} 2Q${x}-4.5 ${x + 4.5} 2`, INK, 2.8);
const raisedEye = (x) => place(eye(x), 2, -2);
const EYES = [eye, shutEye, happyEye, raisedEye].map((draw) => [-10.5, 10.5].map(draw));

/** A moving part of the face. Its box is given in the units in which heads are drawn. */
const feature = (name, [left, top, width, height], pictures, states) => ({
  name,
  x: HEAD.x + left * HEAD.size,
  y: HEAD.y + top * HEAD.size,
  width: width * HEAD.size,
  height: height * HEAD.size,
  pictures: pictures.map((picture) =>
    place(picture, -left * HEAD.size, -top * HEAD.size, HEAD.size),
  ),
  states,
});

const ARM = { x: 190, y: 350, width: 185, height: 360 };
const arms = [
  resting,
  // Waving.
  arm([326, 628], [302, 560], 'open', -14),
  arm([326, 616], [300, 480], 'open', -18),
  arm([326, 616], [318, 474], 'open', 0),
  arm([326, 616], [334, 480], 'open', 18),
  // Thinking.
  arm([306, 644], [258, 620], 'fist', 10),
  arm([304, 642], [244, 560], 'pointing', -8),
  arm([302, 638], [228, 508], 'pointing', -12),
  arm([302, 638], [226, 503], 'pointing', -8),
  // A thumb up.
  arm([316, 640], [278, 624], 'fist', 20),
  arm([322, 632], [296, 566], 'thumb', 6),
  arm([322, 626], [302, 532], 'thumb', 2),
  arm([322, 624], [302, 522], 'thumb', -4),
];

/**
 * The driver's gestures, by the trigger that starts them. `arm` lists the pictures of the arm, and `ms` how
 * many milliseconds each of them is shown. `eyes` is the picture of the eyes during the gesture.
 */
const GESTURES = {
  wave: { arm: [1, 2, 3, 4, 3, 2, 3, 4, 3, 2, 1], ms: Array(11).fill(110), eyes: 2 },
  think: { arm: [5, 6, 7, 8, 7, 6, 5], ms: [90, 90, 500, 500, 300, 90, 90], eyes: 3 },
  thumbs_up: { arm: [9, 10, 11, 12, 11, 10, 9], ms: [90, 90, 90, 600, 120, 90, 90], eyes: 2 },
};
const gestures = (draw) =>
  Object.entries(GESTURES).map(([on, gesture]) => ({ on, ...draw(gesture) }));

const street = [
  box(0, 0, 375, 812, 0, down(...WALLS.sky)),
  place(cloud('#fff', 0.9), 70, 96, 1.1),
  place(cloud('#fff', 0.7), 338, 214, 0.9),
  place(tower(120, 330, ['#BFD7F5', '#9DBDE8']), 24, 700, 1.1),
  place(tower(110, 260, ['#D9D0FA', '#BDB0F2']), 356, 700, 1.1),
];

export const talkers = {
  'taxi-driver': {
    width: 375,
    height: 812,
    ratio: 2,
    stateMachine: 'sm_01',
    parts: [
      { y: 212, height: 600, pictures: [place(body, 0, -212)], states: [{ pictures: [0] }] },
      feature('mouth', [-12, 8, 24, 18], MOUTHS, [
        ...MOUTHS.map((_, at) => ({ on: String(at), stays: true, pictures: [at] })),
        { pictures: [0] },
      ]),
      feature('eyes', [-17, -7, 34, 14], EYES, [
        ...gestures(({ eyes, ms }) => ({
          pictures: [eyes],
          ms: ms.reduce((sum, time) => sum + time),
        })),
        { pictures: [0, 1, 0, 1], ms: [3400, 130, 4100, 130] },
      ]),
      {
        name: 'arm',
        ...ARM,
        pictures: arms.map((picture) => place(picture, -ARM.x, -ARM.y)),
        states: [...gestures(({ arm: pictures, ms }) => ({ pictures, ms })), { pictures: [0] }],
      },
    ],
  },
  'taxi-view': {
    width: 375,
    height: 812,
    ratio: 1,
    quality: 70,
    parts: [{ pictures: [street], states: [{ pictures: [0] }] }],
  },
};
