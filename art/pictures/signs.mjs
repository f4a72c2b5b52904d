// Buttons with small signs, and other pictures, for the players, the video library, dubbing and guided
// practice.
import { COLORS, box, circle, down, line, path, place, svg } from '../kit.mjs';
import { words } from '../lettering.mjs';
import { quibo } from '../quibo.mjs';
import { morning, roundButton, screenTop } from '../scenes.mjs';
import { softShadow, sparkle } from '../scenery.mjs';
import { clapper, headphones, laurel, microphone } from '../things.mjs';

/**
 * Spread into the options of a filled white path, so that the round joins of its outline soften
 * the corners. The outline also makes the shape larger by half its width on each side. Spread it
 * first, because a `stroke-width` given after it must win.
 */
const WHITE = {
  stroke: '#fff',
  'stroke-width': 4,
  'stroke-linejoin': 'round',
  'stroke-linecap': 'round',
};
/**
 * `x` is the flat left edge and the tip is at `x + width`. The minus before the first height is
 * literal text, so `width` must be positive. With (-5, 14), the corners are (-5, -8.68), (9, 0)
 * and (-5, 8.68), whose balance point is near x = 0.
 */
const triangle = (x, width = 13) =>
  path(`M${x}-${width * 0.62}L${x + width} 0L${x} ${width * 0.62}Z`, '#fff', {
    ...WHITE,
    'stroke-width': 3.4,
  });

/**
 * Each sign is drawn around (0, 0) and is either markup or a list of it. `turn` runs clockwise
 * from the right and ends in an arrowhead near the top.
 */
const SIGNS = {
  play: triangle(-5, 14),
  pause: [box(-9, -10, 6.5, 20, 2.6, '#fff'), box(2.5, -10, 6.5, 20, 2.6, '#fff')],
  arrowLeft: line('M5-10L-5 0L5 10', '#fff', 5),
  arrowRight: line('M-10 0H10M2-8L10 0L2 8', '#fff', 5),
  turn: line('M12 0A12 12 0 1 1 1-12M-2.6-16.4L2.4-12L-2.6-7.6', '#fff', 3),
  repeat: line('M9.5 4A10.5 10.5 0 1 1 7-7.6M9-14V-6.5H1.5', '#fff', 4.2),
  info: [circle(0, -9, 3, '#fff'), line('M0-1V10', '#fff', 5)],
  speaker: [
    path('M-13-4H-8L-1-10V10L-8 4H-13Z', '#fff', { ...WHITE, 'stroke-width': 3 }),
    line('M5-5Q8 0 5 5M9.5-9.5Q15.5 0 9.5 9.5', '#fff', 3.4),
  ],
  quiet: [
    path('M-10-4H-5L2-10V10L-5 4H-10Z', '#fff', { ...WHITE, 'stroke-width': 3 }),
    line('M8-5Q11 0 8 5', '#fff', 3.4),
  ],
  plus: line('M0-10V10M-10 0H10', '#fff', 5),
  fiveSeconds: words('5', 0, 5.4, 13, '#fff', { centred: true }),
};
/**
 * Flips a sign at x = 0, which makes `turn` run anticlockwise. Flattening and joining matter here,
 * because a list put straight into the template would bring commas into the markup. The "5" stays
 * outside this call, or it would be reversed.
 */
const mirrored = (sign) => `<g transform="scale(-1 1)">${[sign].flat(Infinity).join('')}</g>`;

const button = (sign, colors) => svg(48, 48, place(roundButton(sign, colors), 24, 24));
const CORAL = ['#FFA27C', '#F97B4F'];
const NAVY = ['#3F588F', COLORS.navy];

/**
 * These pictures are drawn while the module loads, so constants used here must stand above.
 * `voiceWaves` may stand below only because it is a hoisted function declaration.
 */
export const folders = {
  players: {
    back: button([mirrored(SIGNS.turn), SIGNS.fiveSeconds]),
    next: button([SIGNS.turn, SIGNS.fiveSeconds]),
    // Each button is named after the player's state, not after its sign: while the player is paused, the
    // button shows the play sign.
    pause: button(SIGNS.play),
    play: button(SIGNS.pause),
  },

  'video-library': {
    ic_back: button(SIGNS.arrowLeft, NAVY),
    sound: button(SIGNS.speaker),
    volume: button(SIGNS.quiet),
  },

  dubbing: {
    head_phone2: button(place(headphones('#fff', ['#fff', '#fff']), 0, -1, 0.29)),
    next_step: button(SIGNS.arrowRight, CORAL),
    repeat: button(SIGNS.repeat),
    info: button(SIGNS.info, ['#C7B9F8', '#9C86F0']),
    img_score_large: svg(
      160,
      160,
      place(laurel(), 80, 82, 1.4),
      circle(80, 80, 47, down('#FFFFFF', '#EAFBF7')),
      circle(80, 80, 43, 'none', { stroke: down('#3BDDB2', '#1CB6AC'), 'stroke-width': 6 }),
    ),
    img_card_finish_over_voice: svg(
      240,
      150,
      place(clapper(), 186, 92, 0.88, 8),
      softShadow(104, 140, 52, 6, 0.2),
      place(
        quibo({ face: 'cheering', pose: 'holding', holding: place(microphone(), 26, 40, 0.5, 18) }),
        104,
        86,
        0.82,
      ),
      place(sparkle(), 32, 40, 1),
      place(sparkle(COLORS.coral), 212, 28, 0.8),
    ),
  },

  'guided-practice': {
    img_next_practice: svg(
      72,
      72,
      circle(36, 38, 32, '#14264A', { opacity: 0.1 }),
      place(roundButton(SIGNS.arrowRight), 36, 35, 1.36),
    ),
    img_practice_intro: svg(
      375,
      274,
      screenTop(
        375,
        274,
        morning(375, 274, { horizon: 168, seed: 15 }),
        softShadow(187, 242, 68, 8),
        place(
          quibo({
            face: 'speaking',
            pose: 'holding',
            holding: place(microphone(), 26, 40, 0.5, 18),
          }),
          187,
          172,
          1.1,
        ),
        place(voiceWaves(), 187, 160),
      ),
    ),
  },
};

/** Sound waves on both sides of a speaker. */
function voiceWaves() {
  // Each pair is a bar's distance from the middle and half its height, so [120, 32] is 64 high.
  const bars = [
    [92, 10],
    [106, 20],
    [120, 32],
    [134, 18],
    [148, 9],
  ];
  // Each pair gives a bar on the left and one on the right; [92, 10] is drawn at x = -92 and x =
  // 92, from y = -10 to 10.
  return bars.flatMap(([x, half]) =>
    [-1, 1].map((side) => line(`M${x * side} ${-half}V${half}`, COLORS.teal, 7, { opacity: 0.75 })),
  );
}
