/*
 * Builds an animated scene in layers, from the sky through the hills, trees and mushroom to Quibo.
 * One flag, `jumps`, chooses between calm swaying and a single leap, and one `length` is handed to
 * the moving parts, so that they stay in step. The leap's keyframes for the cap and the arms end
 * on the values they start with, so a repeat shows no jerk.
 */
import { actor } from '../animations-actor.mjs';
import { twinkle } from '../animations-cast.mjs';
import { keys, part, swing } from '../animations-kit.mjs';
import { COLORS, circle, down, glow, oval, path, place } from '../kit.mjs';
import { tree } from '../scenery.mjs';
import { MIDDLE, drifting, flower, land, scene, sky } from './ground.mjs';

const { yellow, amber, coral, lilac, white } = COLORS;

/**
 * Quibo on a springy mushroom. Quibo waits, or `jumps` when the learner promises to reach a goal. The app
 * covers the lower half of the picture with a card.
 */
export function goalPicker({ jumps }) {
  // The keyframes below must fit into this length. The blink at 52 does so only in the waiting
  // scene, and the leap has none.
  const length = jumps ? 34 : 90;
  // The spots belong to the cap, so that they are squashed with it. Its lower edge, y = 38, is the
  // pivot: at a height of 0.7, the top sinks from -34 to -12.4 while the edge stays on the stalk.
  const cap = [
    path(
      'M-96 22C-96-20-52-34 0-34C52-34 96-20 96 22C96 34 60 38 0 38C-60 38-96 34-96 22Z',
      down('#FF9F7E', '#F2664A'),
    ),
    [
      [-56, 2, 13, 8],
      [-10, -16, 15, 8],
      [42, -6, 14, 9],
      [74, 16, 8, 6],
      [10, 18, 11, 6],
    ].map(([x, y, rx, ry]) => oval(x, y, rx, ry, '#FFF3E2')),
  ];
  // Later arguments lie in front, so Quibo comes after the mushroom. The cap is squashed at 5 for
  // the take-off and again at 23 after the landing. While Quibo waits, the last argument is
  // `false` instead of the twinkles.
  return scene(
    length,
    sky('#D9ECFF', '#E4F4FB', '#EAF9EE'),
    circle(MIDDLE, 330, 190, glow('#FFFFFF', '#FFFFFFAA', '#FFFFFF00')),
    drifting(50, 186, 0.8, length),
    drifting(326, 222, 0.95, length, { phase: 2 }),
    drifting(300, 330, 0.5, length, { opacity: 0.7 }),
    land(470, [
      ['#BFE7F2', '#CDEFE6'],
      ['#8FDFC9', '#A9E8D2'],
      ['#4FCFB4', '#1FA99B', '#168F8F'],
    ]),
    [
      [40, 446, 1.35, '#3FC3AC'],
      [338, 452, 1.5, '#2DB3A2'],
      [306, 462, 0.95, '#6FDCC4'],
    ].map(([x, y, size, leaf]) => place(tree(leaf), x, y, size)),
    part(
      [
        path('M-24 20H24C22 60 30 80 36 100H-36C-30 80-22 60-24 20Z', down('#FFE9CF', '#FFF6E4')),
        oval(0, 104, 58, 13, '#3FC1AC'),
        part(cap, {
          pivot: [0, 38],
          scale: jumps
            ? keys(
                [0, [1, 1]],
                [5, [1.07, 0.7]],
                [9, [0.96, 1.14]],
                [14, [1, 1]],
                [20, [1, 1]],
                [23, [1.08, 0.7]],
                [28, [0.98, 1.06]],
                [length, [1, 1]],
              )
            : swing(length, [1, 1], [1.01, 0.96], { times: 2 }),
        }),
      ],
      { shift: [MIDDLE, 428] },
    ),
    [
      flower(74, 492, white, 1.3),
      flower(100, 640, coral, 1.2),
      flower(296, 520, yellow, 1.3),
      flower(44, 700, lilac, 1.5),
      flower(330, 716, white, 1.4),
      flower(190, 768, yellow, 1.2),
    ],
    actor({
      at: [MIDDLE, 402],
      size: 1.02,
      length,
      faces: jumps
        ? [
            [0, 'happy'],
            [6, 'cheering'],
            [28, 'happy'],
          ]
        : [[0, 'happy']],
      hops: jumps ? [{ from: 0, height: 78, air: 14, dip: 20 }] : [],
      lifts: [0, 1].map(() =>
        jumps
          ? keys([0, 0], [5, -12], [12, 106], [20, 96], [length, 0])
          : swing(length, 0, 12, { times: 2 }),
      ),
      blinksAt: jumps ? [] : [52],
    }),
    jumps &&
      [
        [86, 300, 15, amber, 5],
        [292, 284, 16, coral, 7],
        [64, 236, 11, lilac, 9],
        [316, 222, 12, yellow, 10],
      ].map(([x, y, size, color, at]) => twinkle(x, y, size, color, at, length)),
  );
}
