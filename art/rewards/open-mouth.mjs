/*
 * Shows Quibo speaking six syllables that fly as letter tiles into a bubble, after which the badge
 * pops up and Quibo cheers. The frames in `syllables` drive the mouth, the tiles and the bumps of
 * the bubble, while `rises` and `glows` time the finale. With `isFirst`, the bubble starts white
 * and is filled with orange at `glows`, when the rays appear too; otherwise it is orange and has
 * rays from the start.
 */
import { actor } from '../animations-actor.mjs';
import { letterTile, ripple, twinkle } from '../animations-cast.mjs';
import { keys, part, rounds } from '../animations-kit.mjs';
import { COLORS, box, circle, down, line, oval, path, place } from '../kit.mjs';
import { rays } from '../scenery.mjs';
import { BUSH, MIDDLE, drifting, flower, land, scene, sky } from './ground.mjs';

const { teal, yellow, amber, coral, lilac, white } = COLORS;

const bush = (x, y, size, ...colors) => place(path(BUSH, down(...colors)), x, y, size);
const meadow = [
  bush(18, 694, 0.9, '#4FCFB8', '#27B5A4'),
  bush(364, 692, 1.05, '#4FCFB8', '#27B5A4'),
  flower(52, 692, coral, 1.1),
  flower(72, 700, white, 0.8),
  flower(320, 696, lilac, 1.1),
];

/**
 * The middle of the badge, in which the app writes how often the learner has spoken in this lesson, such as
 * "+5".
 */
const ADDED = [264, 290];

/**
 * Quibo speaks, and its words fly into a bubble, in which the app shows how often the learner has spoken
 * today. In the first animation of a day, the bubble turns orange as this number rises.
 */
export function openMouth({ isFirst }) {
  const length = 135;
  const [rises, glows] = [90, 108];
  // The bubble's middle and radius. The rays and ripples use the same middle. The words don't, so
  // their path in `word` has to be adjusted if the bubble moves.
  const [x, y, radius] = [MIDDLE, 352, 86];
  // Syllables need more than 9 frames between them: the bubble's keys run from 2 frames before a
  // bump to 7 after it, and the mouth takes 8 frames to close again.
  const syllables = [20, 33, 46, 59, 72, 84];

  const round = (fill, r = radius) => circle(0, 0, r, fill);
  // A word reaches the bubble about 24 frames after it is spoken. This gives 44, 57, 70, 83, 96
  // and 108. Only those before `rises` become bumps, as the last two would collide with the keys
  // of the finale from frame 96 on.
  const bumps = syllables.map((at) => at + 24);
  // The orange disc grows over the white one, but the tail lies outside the disc and can't be
  // filled that way. It therefore changes colour at once, at `glows + 2`, while the disc is
  // growing.
  const bubble = part(
    [
      path('M-20 76Q-8 108 8 112Q6 92 24 74Z', isFirst ? '#FFFFFF' : '#F2643E'),
      isFirst &&
        part(path('M-20 76Q-8 108 8 112Q6 92 24 74Z', '#F2643E'), {
          opacity: keys([0, 0], [glows + 2, 1, 'jump'], [length, 1]),
        }),
      isFirst && [round(white), round('#EDF4F5', radius - 9)],
      part([round(down('#FFA06A', '#EE5A36')), round(down('#F27444', '#FF9A62'), radius - 9)], {
        scale: isFirst ? keys([0, 0], [glows - 2, 0], [glows + 7, 1, 'spring'], [length, 1]) : 1,
      }),
      line('M-66-34Q-54-55-34-66', white, 7, { opacity: 0.55 }),
    ],
    {
      shift: [x, y],
      scale: keys(
        [0, 1],
        ...bumps
          .filter((at) => at < rises)
          .flatMap((at) => [
            [at - 2, 1],
            [at + 2, 1.05],
            [at + 7, 1],
          ]),
        [rises + 6, 0.94],
        [glows + 4, 1.1],
        [glows + 12, 0.98],
        [glows + 18, 1],
        [length, 1],
      ),
    },
  );

  const word = (from, index) => {
    // Words leave to the left and right in turn, which keeps neighbouring tiles apart.
    const side = index % 2 ? 1 : -1;
    const way = [
      [0, 0],
      [side * 106, -70],
      [side * 118, -178],
      [side * 44, -252],
    ];
    // The tile has no size before `from` and after `from + 26`, which hides its jumps back to a
    // resting angle. It starts at y = 634 and ends 252 higher, at 382, and 44 to the side, which
    // is inside the bubble. It shrinks on the last stretch, so it seems to be swallowed.
    return part(letterTile('ABC'[index % 3], [teal, lilac, amber][index % 3]), {
      shift: keys(
        [0, way[0]],
        [from, way[0]],
        [from + 9, way[1], 'arrive'],
        [from + 17, way[2], 'linear'],
        [from + 25, way[3], 'leave'],
        [length, way[3]],
      ),
      scale: keys(
        [0, 0],
        [from, 0],
        [from + 9, 1.5],
        [from + 19, 1.25],
        [from + 25, 0.3, 'leave'],
        [from + 26, 0, 'jump'],
        [length, 0],
      ),
      turn: keys([0, 0], [from, side * -40], [from + 25, side * 60, 'linear'], [length, 0]),
    });
  };
  // The mouth opens on the frame at which a tile leaves it. It ends wide open in the cheer, so the
  // last frame differs from the first.
  const mouth = part([oval(0, 22, 17, 15, '#1F2C4D'), oval(0, 30, 11, 6.5, '#FF8A7A')], {
    pivot: [0, 14],
    scale: keys(
      [0, [0.6, 0.16]],
      [14, [0.45, 0.12]],
      ...syllables.flatMap((at) => [
        [at, [1, 1.08], 'arrive'],
        [at + 8, [0.78, 0.42]],
      ]),
      [rises + 4, [0.7, 0.35]],
      [glows, [1.12, 1.12]],
      [length, [1.08, 1]],
    ),
  });
  // The words come after the actor and the bubble, so they pass in front of both. Quibo's hop
  // starts at `glows - 10` and lasts 14 frames, so it ends at frame 112, when the bubble is at its
  // largest.
  return scene(
    length,
    sky('#D3F3EE', '#E4F8F1', '#FFF3D6', '#FFE9BC'),
    part(rays(330, '#FFE18A', 14, 0.85), {
      shift: [x, y],
      turn: rounds(length, 0, 28),
      scale: isFirst ? keys([0, 0.1], [glows - 4, 0.1], [glows + 14, 1, 'arrive'], [length, 1]) : 1,
      opacity: isFirst ? keys([0, 0], [glows - 4, 0], [glows + 6, 1], [length, 1]) : 1,
    }),
    drifting(52, 236, 0.8, length),
    drifting(330, 272, 0.66, length, { phase: 2 }),
    land(684, [
      ['#A9E6DA', '#C8F0E4'],
      ['#6FD6C2', '#A5E8D8'],
      ['#FFE7A8', '#FFD98C'],
    ]),
    meadow,
    [
      ripple(150, white, 7, rises, glows + 14, length),
      ripple(190, yellow, 6, glows, length, length),
    ].map((ring) => part(ring, { shift: [x, y] })),
    bubble,
    // The badge pops up while the number in the bubble rises.
    part(
      box(-31, -17, 62, 34, 17, down('#19A99F', '#0E8A8A'), { stroke: white, 'stroke-width': 3.5 }),
      {
        shift: ADDED,
        scale: keys([0, 0], [rises, 0], [rises + 9, 1, 'spring'], [length, 1]),
      },
    ),
    part(
      actor({
        at: [MIDDLE, 700],
        size: 1.62,
        length,
        faces: [
          [0, 'calm'],
          [16, 'speaking'],
          [glows - 2, 'cheering'],
        ],
        hops: [{ from: glows - 10, height: 26, air: 14 }],
        lifts: [
          keys([0, 0], [14, -8], [22, 40], [84, 30], [92, 0], [glows + 2, 104], [length, 92]),
          keys([0, 0], [14, -8], [22, 46], [84, 34], [92, 0], [glows + 2, 104], [length, 92]),
        ],
        mouth,
      }),
    ),
    part(syllables.map(word), { shift: [MIDDLE, 634] }),
    [
      [84, 276, 15, amber, 1],
      [292, 428, 13, white, 4],
      [76, 432, 12, coral, 6],
    ].map(([tx, ty, size, color, wait]) => twinkle(tx, ty, size, color, glows + wait, length)),
  );
}
