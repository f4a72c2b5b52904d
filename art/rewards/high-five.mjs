/*
 * Draws Quibo with a raised hand, either waiting in a gentle loop or being met by the learner's
 * hand. `highFive` builds Quibo's arm, the learner's hand and the balloons, and then layers them
 * in `scene`. In the met version, the swing of the arm, the squash of the palm, the arriving hand,
 * the cheer and the sparks are all timed from the frame `hit`, so the contact can be moved in one
 * place as long as the keys stay in order.
 */
import { actor } from '../animations-actor.mjs';
import { firework, ripple, twinkle } from '../animations-cast.mjs';
import { keys, part, swing } from '../animations-kit.mjs';
import { COLORS, ball, box, circle, down, glow, line, oval, path } from '../kit.mjs';
import { drifting, flower, land, scene, sky } from './ground.mjs';

const { yellow, amber, coral, lilac, white } = COLORS;

/** Quibo's open hand, held out to the learner. The middle of the palm is at (0, 0). */
const paw = [
  [
    [-23, -19, 11],
    [-1, -30, 12.5],
    [21, -21, 11.5],
    [-27, 8, 10.5],
  ].map(([x, y, r]) => circle(x, y, r, ball('#62E8CF', '#25C5B4'))),
  circle(0, 0, 28, ball('#62E8CF', '#25C5B4', '#129F99')),
  oval(0, 5, 16, 13, '#C9F8EA'),
  [
    [-21, -19],
    [-1, -29],
    [19, -21],
  ].map(([x, y]) => circle(x, y, 5, '#C9F8EA')),
];

/** The learner's open hand, seen from behind. The middle of the palm is at (0, 0). */
const learnersHand = [
  box(-27, 52, 54, 260, 20, down(lilac, '#8F7BE0')),
  box(-32, 44, 64, 26, 12, down('#D9CEFF', lilac)),
  box(-50, -6, 17, 44, 8.5, '#FFD6B0', { transform: 'rotate(-38 -42 26)' }),
  [
    [-32, -55, 52],
    [-15.5, -66, 62],
    [1, -63, 60],
    [17.5, -50, 48],
  ].map(([x, y, height]) => box(x, y, 16, height, 8, down('#FFE9D4', '#FFD6B0'))),
  path('M-32-14H33V18C33 42 20 52 0 52C-20 52-32 42-32 18Z', '#FFD6B0'),
  line('M-15.700-14V0M.800-16V-1M17.200-14V0', '#F0B58C', 2),
];

/** Quibo holds up a hand. With `isMet`, the learner gives it a high five. */
export function highFive({ isMet }) {
  const length = isMet ? 45 : 60;
  const hit = 13;
  // The middle of Quibo's palm in the arm's own units, not in those of the screen.
  const palm = [87, -68];
  // The arm swings back, meets the hand at `hit`, is pushed the other way within 4 frames and
  // settles at 0, the angle it started from.
  const lift = isMet
    ? keys([0, 0], [7, 6], [hit, -8, 'leave'], [hit + 4, 8, 'arrive'], [hit + 14, -4], [length, 0])
    : swing(length, 0, 7, { times: 2 });
  // Three nested parts keep the movements apart: the paw is squashed around its own middle, then
  // moved to `palm`, and the whole arm turns around the shoulder at (50, 8). The line ends about
  // 24 units from the middle of the palm, which has a radius of 28, so the paw covers its end.
  const arm = part(
    [
      line(`M50 8Q82 4 ${palm[0] - 4} ${palm[1] + 24}`, down('#35CFBE', '#13A49C'), 19),
      part(
        part(paw, {
          scale: isMet
            ? keys([0, 1], [hit - 1, 1.08], [hit + 2, [1.2, 0.84]], [hit + 9, 1], [length, 1])
            : swing(length, 1, 1.07, { times: 2 }),
        }),
        { shift: palm, turn: 10 },
      ),
    ],
    { pivot: [50, 8], turn: lift },
  );
  // The meeting point on the screen, shared by the learner's hand, the ripples and the sparks. Its
  // x agrees with the actor's position, size and palm: 158 + 87 × 1.6 ≈ 297. If one of these
  // changes, this point has to follow.
  const [x, y] = [297, 490];
  // The hand waits below the screen: at y = 960 its fingertips are still near 873, and the screen
  // ends at 812. At the meeting point the sleeve reaches past the lower edge, so its cut end stays
  // out of sight.
  const hand =
    isMet &&
    part(part(learnersHand, { scale: 1.32, turn: -14 }), {
      shift: keys(
        [0, [440, 960]],
        [4, [440, 960]],
        [hit, [x + 4, y + 4], 'leave'],
        [hit + 4, [x + 2, y + 2]],
        [hit + 17, [440, 960], 'smooth'],
        [length, [440, 960]],
      ),
    });
  const balloon = (bx, by, [light, color], phase) =>
    part(
      [
        line('M0 30Q-7 56 2 84', white, 2.4),
        path('M-5 34L5 34L0 27Z', color),
        oval(0, 0, 24, 29, ball(light, color)),
      ],
      {
        shift: swing(length, [bx, by], [bx + 3, by - 9], { phase }),
        turn: swing(length, -4, 4, { phase: phase + 1 }),
      },
    );
  // The learner's hand comes after the actor and so covers Quibo's palm, and the sparks come last,
  // on top of both. `lifts` has a single entry because the raised arm is the separate `arm`.
  return scene(
    length,
    sky('#FFEBDD', '#FFE9CF', '#FFF3D6'),
    circle(165, 520, 215, glow('#FFFFFF', '#FFF6D8AA', '#FFF6D800')),
    drifting(300, 226, 0.75, length),
    drifting(70, 196, 0.6, length, { phase: 2 }),
    [
      balloon(52, 318, ['#FFC9B0', '#FF8F6B'], 0),
      balloon(96, 268, ['#DDD4FF', '#A793F0'], 2),
      balloon(334, 322, ['#FFF0A8', '#FFC93A'], 0),
    ],
    land(676, [
      ['#FFD3B8', '#FFDCC0'],
      ['#8EDFCD', '#B5E9DB'],
      ['#DDF7EC', '#B9EEDD'],
    ]),
    [
      flower(30, 690, white, 1.1),
      flower(52, 698, coral, 0.9),
      flower(338, 694, yellow, 1.1),
      flower(318, 702, white, 0.8),
    ],
    actor({
      at: [158, 698],
      size: 1.6,
      length,
      faces: isMet
        ? [
            [0, 'happy'],
            [hit, 'cheering'],
            [length - 5, 'happy'],
          ]
        : [[0, 'happy']],
      hops: isMet ? [{ from: hit + 3, height: 20, air: 8 }] : [],
      lifts: [
        isMet
          ? keys([0, 0], [hit, 0], [hit + 8, 90], [length - 10, 70], [length, 0])
          : swing(length, 0, 8),
      ],
      blinksAt: isMet ? [] : [40],
      behind: arm,
    }),
    !isMet &&
      [ripple(74, white, 6, 2, 32, length), ripple(74, white, 6, 24, 56, length)].map((ring) =>
        part(ring, { shift: [x, y] }),
      ),
    hand,
    isMet &&
      part(
        [
          part(firework(112, [yellow, coral], hit, length)),
          ripple(120, white, 9, hit, hit + 14, length),
          [
            [-92, -64, 15, amber],
            [66, -96, 17, white],
            [-58, -116, 12, coral],
            [70, 70, 14, yellow],
          ].map(([tx, ty, size, color], index) =>
            twinkle(tx, ty, size, color, hit + 3 + index * 2, length),
          ),
        ],
        { shift: [x, y] },
      ),
  );
}
