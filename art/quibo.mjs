// Quibo, the app's mascot: a small lantern creature with a bead whose light shows its mood.
//
// `quibo(...)` draws it around the middle of its body, (0, 0). The body is 124 wide and 110 high. With
// antennae, arms and feet, the drawing extends from x = -90 to 90 and from y = -108 to 68. Wrap the markup
// with `svg` of `kit.mjs`, which defines the gradients that it uses.
import { ball, circle, down, glow, line, oval, path, place } from './kit.mjs';

const INK = '#1F2C4D';
const BODY = 'M0-55C37-55 62-31 62 5C62 39 38 55 0 55C-38 55-62 39-62 5C-62-31-37-55 0-55Z';

const EYE_X = 23;
const EYE_Y = -9;

/** An open eye. `look` moves its highlights, so that it seems to look in another direction. */
const openEye = (x, { size = 1, look = [0, 0] } = {}) =>
  place(
    [
      oval(0, 0, 11.5, 14.5, down('#2A3A66', INK)),
      oval(0, 7, 6.5, 4.5, '#3F7FA6', { opacity: 0.55 }),
      circle(-3.4 + look[0], -5 + look[1], 4.6, '#fff'),
      circle(4.4 + look[0], 3 + look[1], 2, '#fff', { opacity: 0.9 }),
    ],
    x,
    EYE_Y,
    size,
  );
const openEyes = (options) => [openEye(-EYE_X, options), openEye(EYE_X, options)];

const laughingEye = (x) => line(`M${x - 11}-4Q${x}-20 ${x + 11}-4`, INK, 5.5);
const restingEye = (x) => line(`M${x - 11}-11Q${x} 1 ${x + 11}-11`, INK, 5);

/** Two brows; a positive `tilt` lifts their inner ends, as in worry. */
const brows = (tilt, y = -32) => [
  line(`M${-EYE_X - 9} ${y + tilt}L${-EYE_X + 8} ${y - tilt}`, INK, 4.2),
  line(`M${EYE_X + 9} ${y + tilt}L${EYE_X - 8} ${y - tilt}`, INK, 4.2),
];

const smile = line('M-9 14Q0 23 9 14', INK, 4.2);
const laugh = (width, depth) => [
  path(
    `M${-width} 12Q0 16 ${width} 12Q${width} ${12 + depth} 0 ${12 + depth}Q${-width} ${12 + depth} ${-width} 12Z`,
    INK,
  ),
  path(
    `M${-width * 0.62} ${12 + depth * 0.72}Q0 ${12 + depth * 0.3} ${width * 0.62} ${12 + depth * 0.72}Q${width * 0.4} ${11 + depth} 0 ${11 + depth}Q${-width * 0.4} ${11 + depth} ${-width * 0.62} ${12 + depth * 0.72}Z`,
    '#FF8A7A',
  ),
];
const drop = (x, y, size) =>
  place(
    path('M0-9C5-2 7 1 7 4A7 7 0 0 1-7 4C-7 1-5-2 0-9Z', down('#E3FAFF', '#7CCBF2')),
    x,
    y,
    size,
  );

/** The features of each face. The first two are always the eyes. */
const FACES = {
  happy: () => [openEyes(), laugh(10, 13)],
  cheering: () => [laughingEye(-EYE_X), laughingEye(EYE_X), laugh(15, 20)],
  thinking: () => [
    openEyes({ look: [4, -2] }),
    line(`M${EYE_X - 8}-34Q${EYE_X + 2}-41 ${EYE_X + 11}-34`, INK, 4.2),
    line(`M${-EYE_X - 9}-30L${-EYE_X + 8}-29`, INK, 4.2),
    line('M-6 18Q2 13 9 16', INK, 4.2),
  ],
  worried: () => [
    openEyes({ size: 0.94 }),
    brows(3.5),
    line('M-11 18Q-6 12-1 17T10 16', INK, 4.2),
    drop(51, -30, 1),
  ],
  sad: () => [
    openEyes({ look: [0, 3] }),
    brows(4.5),
    line('M-9 21Q0 12 9 21', INK, 4.2),
    drop(-EYE_X - 9, 14, 0.8),
  ],
  astonished: () => [
    [-EYE_X, EYE_X].map((x) =>
      place(
        [circle(0, -2, 17, '#fff'), circle(0, -1, 9, INK), circle(-3, -5, 3.4, '#fff')],
        x,
        EYE_Y,
      ),
    ),
    oval(0, 23, 7, 9, INK),
    oval(0, 27, 4, 3.5, '#FF8A7A'),
  ],
  wink: () => [openEye(-EYE_X), laughingEye(EYE_X), laugh(11, 14)],
  sleeping: () => [restingEye(-EYE_X), restingEye(EYE_X), oval(0, 17, 4.5, 4, INK)],
  resting: () => [restingEye(-EYE_X), restingEye(EYE_X), smile],
  proud: () => [
    restingEye(-EYE_X),
    restingEye(EYE_X),
    brows(1.5, -30),
    line('M-13 13Q0 27 13 13', INK, 4.6),
  ],
  speaking: () => [openEyes(), oval(0, 20, 9, 9.5, INK), oval(0, 25, 6, 4, '#FF8A7A')],
  calm: () => [openEyes(), smile],
};

/**
 * How brightly the bead on Quibo's antenna shines with these faces, from 0 to 1. With all other faces, it
 * shines fully.
 */
const LIGHT = { sad: 0.25, worried: 0.5, sleeping: 0.3 };

// Quibo's everyday colours, and those in which it glows to celebrate something great.
const LOOKS = {
  everyday: {
    belly: ['#C9F8EA', '#FFF6CF'],
    skin: ['#62E8CF', '#25C5B4', '#0F9A97'],
    limb: ['#35CFBE', '#13A49C'],
    foot: ['#14A69E', '#0B817F'],
  },
  glowing: {
    belly: ['#FFFCEB', '#FFEFB8'],
    skin: ['#FFE98F', '#FFC34A', '#F58F2C'],
    limb: ['#FFCB57', '#F2952B'],
    foot: ['#F2952B', '#D9761C'],
  },
};

const arm = (d, { limb }) => line(d, down(...limb), 15);
/** The left and the right arm of each pose, seen from the front. */
const POSES = {
  standing: ['M-54 18Q-67 25-68 35', 'M54 18Q67 25 68 35'],
  waving: ['M-54 18Q-67 25-68 35', 'M54 10Q72 2 76-15'],
  cheering: ['M-54 8Q-72-2-75-20', 'M54 8Q72-2 75-20'],
  pointing: ['M-54 18Q-67 25-68 35', 'M54 16Q70 15 81 8'],
  hips: ['M-54 12Q-84 20-59 36', 'M54 12Q84 20 59 36'],
  holding: ['M-56 24Q-52 41-36 40', 'M56 24Q52 41 36 40'],
  chin: ['M-54 18Q-67 25-68 35', 'M54 30Q40 47 20 32'],
};

/**
 * The stems and ends of the antennae. They are raised, or hang to the sides to leave the top of the head
 * free.
 */
const ANTENNAE = {
  raised: {
    stems: ['M-17-50Q-22-66-33-71', 'M17-50Q20-72 34-80'],
    knob: [-35, -72],
    bead: [38, -84],
  },
  hanging: {
    stems: ['M-22-50Q-32-68-47-60', 'M22-50Q34-72 50-62'],
    knob: [-50, -56],
    bead: [55, -53],
  },
};
const antennae = (light, { skin, limb }, { stems, knob, bead }) => ({
  left: [line(stems[0], limb[1], 6.5), circle(...knob, 6.5, ball(skin[0], limb[1]))],
  right: [
    circle(...bead, 30, glow('#FFE99Ae0', '#FFDD7A50', '#FFDD7A00'), { opacity: light }),
    line(stems[1], limb[1], 6.5),
    circle(...bead, 12, ball('#FFFBE0', '#FFDE4A', '#FFB52E')),
    light < 0.6 ? circle(...bead, 12, '#8C7A62', { opacity: 0.35 }) : '',
  ],
});

const body = ({ skin, belly }) => [
  path(BODY, ball(...skin)),
  // The lantern: warm light that shines through the belly.
  path(
    'M0 8C25 8 40 19 40 31.5C40 46 22 52.5 0 52.5C-22 52.5-40 46-40 31.5C-40 19-25 8 0 8Z',
    down(...belly),
  ),
  oval(-28, -37, 15, 7, '#fff', { opacity: 0.35, transform: 'rotate(-32 -28 -37)' }),
];
const cheeks = [-43, 43].map((x) => oval(x, 9, 9, 6, '#FFA596'));
const feet = ({ foot }) => [-23, 23].map((x) => oval(x, 55, 17, 9.5, down(...foot)));

/**
 * The separate parts of Quibo's body, for drawings that move them. `face`, `pose` and `glowing` mean the
 * same as for `quibo`.
 */
export function limbs({ face = 'happy', pose = 'standing', glowing = false } = {}) {
  const look = glowing ? LOOKS.glowing : LOOKS.everyday;
  const arms = POSES[pose] ?? [];
  const features = FACES[face]().flat(Infinity);
  return {
    antennae: antennae(
      LIGHT[face] ?? 1,
      look,
      pose === 'peeking' ? ANTENNAE.hanging : ANTENNAE.raised,
    ),
    feet: arms.length ? feet(look) : [],
    arms: arms.map((d) => arm(d, look)),
    armsAreInFront: pose === 'holding' || pose === 'chin',
    body: [body(look), cheeks],
    eyes: features.slice(0, 2),
    mouth: features.slice(2),
  };
}

/**
 * Draws Quibo.
 * @param face a name of FACES
 * @param pose a name of POSES, or one of two without limbs: "head", or "peeking" with hanging antennae
 * @param holding markup that Quibo holds in front of its belly, drawn around (0, 40)
 * @param glowing whether its whole body glows
 */
export function quibo({ holding = '', ...settings } = {}) {
  const {
    antennae: pair,
    feet: soles,
    arms,
    armsAreInFront,
    body: trunk,
    ...face
  } = limbs(settings);
  const figure = [
    pair.right,
    pair.left,
    soles,
    armsAreInFront ? '' : arms,
    trunk,
    face.eyes,
    face.mouth,
    holding,
    armsAreInFront ? arms : '',
  ]
    .flat(Infinity)
    .join('');
  return `<g>${figure}</g>`;
}
