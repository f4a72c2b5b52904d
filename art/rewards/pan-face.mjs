/*
 * Draws a large face that cheers for a moment and then returns to its resting look. Two sets of
 * limbs in the same pose are combined: the happy one gives the body and antennae, and the eyes and
 * mouths of both lie on top of each other, swapped by opacity. The counter is drawn last and
 * covers the lower edge of the screen.
 */
import { shown } from '../animations-actor.mjs';
import { blinks, twinkle } from '../animations-cast.mjs';
import { keys, part } from '../animations-kit.mjs';
import { COLORS, box, circle, down, glow } from '../kit.mjs';
import { limbs } from '../quibo.mjs';
import { MIDDLE, WIDTH, scene, sky } from './ground.mjs';

const { yellow, amber, coral, white } = COLORS;

/**
 * Quibo's face, which is happy when the learner adds an ingredient to a plan. The app draws the pan with the
 * ingredients in front of this face.
 */
export function panFace() {
  const length = 32;
  const { antennae, body, eyes, mouth } = limbs({ face: 'happy', pose: 'peeking' });
  const glad = limbs({ face: 'cheering', pose: 'peeking' });
  // The glad face is on from frame 7 to 27. The blinks use the same two frames, so the eyes are
  // swapped during a blink.
  const [from, to] = [7, 27];
  const [calm, joy] = [
    keys([0, 1], [from, 0, 'jump'], [to, 1, 'jump'], [length, 1]),
    shown(from, to, length),
  ];
  // The face is pressed flat at frame 5 (2.44 wide, 2.05 high), stretches at 12 (2.18 by 2.5) and
  // settles at the scale it started with. The antennae swing in mirrored directions on the same
  // frames, so changes to one timing belong in the other as well.
  return scene(
    length,
    sky('#E9FAF6', '#DDF8F0', '#FFF3D6'),
    circle(MIDDLE, 600, 290, glow('#FFFFFF', '#FFFFFF99', '#FFFFFF00')),
    part(
      [
        part(antennae.right, {
          pivot: [22, -50],
          turn: keys([0, 0], [5, 12], [12, -16], [20, 8], [length, 0]),
        }),
        part(antennae.left, {
          pivot: [-22, -50],
          turn: keys([0, 0], [5, -12], [12, 16], [20, -8], [length, 0]),
        }),
        part(body),
        part([part(eyes, { opacity: calm }), part(glad.eyes, { opacity: joy })], {
          pivot: [0, -8],
          scale: blinks(length, [from, to]),
        }),
        part([part(mouth, { opacity: calm }), part(glad.mouth, { opacity: joy })], {
          pivot: [0, 12],
          scale: keys([0, 1], [from, 0.8], [14, 1.3], [to - 2, 0.9], [length, 1]),
        }),
      ],
      {
        pivot: [0, 55],
        shift: [MIDDLE, 677],
        scale: keys(
          [0, [2.28, 2.28]],
          [5, [2.44, 2.05]],
          [12, [2.18, 2.5]],
          [19, [2.35, 2.2]],
          [25, [2.26, 2.31]],
          [length, [2.28, 2.28]],
        ),
      },
    ),
    [
      [34, 560, 17, amber, 5],
      [344, 556, 18, coral, 8],
      [338, 610, 12, yellow, 11],
      [40, 620, 12, white, 10],
    ].map(([x, y, size, color, at]) => twinkle(x, y, size, color, at, length)),
    [box(0, 744, WIDTH, 68, 0, down('#FFD9A0', '#F7BE7C')), box(0, 744, WIDTH, 8, 0, '#FFEBC8')],
  );
}
