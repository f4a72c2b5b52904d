// A mouth that speaks, seen from the side, cut through the middle, and from in front.
import { circle, clipped, down, line, oval, path } from '../kit.mjs';

const SKIN = '#FFD9BD';
const SKIN_EDGE = '#F2B58F';
const LIP = '#EE7C82';
const LIP_EDGE = '#D65D68';
const CAVITY = '#7C2F42';
const TONGUE = ['#FF9C94', '#F06F75'];
const TONGUE_EDGE = '#D9555F';
const TOOTH = '#FFFFFF';
const GUM = '#F7B2A6';

/**
 * Where everything stands while a sound is made. From the side, facing left: `jaw` is how far it has
 * dropped, `gap` how far the lips are apart, `pout` how far they stand out, and the tongue goes from
 * its `tip` over its `front` and `top` to its `back`. From in front: `width` is half the mouth's.
 */
const pose = (jaw, gap, pout, width, tip, front, top, back, more = {}) => ({
  ...{ jaw, gap, pout, width, bite: 0, air: 0 },
  ...{ tipX: tip[0], tipY: tip[1], frontX: front[0], frontY: front[1] },
  ...{ topX: top[0], topY: top[1], backX: back[0], backY: back[1] },
  ...more,
});

const REST = pose(1, 0, 0, 24, [51, 78], [64, 68], [84, 63], [106, 76]);

/** By the signs of the course. */
const POSES = {
  iː: pose(3, 7, -2, 33, [50, 78], [61, 57], [76, 50.5], [100, 66]),
  ɪ: pose(6, 9, 0, 26, [51, 81], [63, 66], [80, 59], [103, 71]),
  e: pose(9, 13, 0, 27, [51, 84], [64, 71], [81, 65], [104, 76]),
  æ: pose(14, 19, -1, 30, [51, 89], [65, 81], [84, 76], [106, 82]),
  ə: pose(6, 9, 0, 24, [52, 82], [66, 74], [87, 67], [107, 76]),
  ʌ: pose(11, 14, 0, 25, [53, 87], [67, 80], [90, 74], [109, 81]),
  ɜː: pose(6, 9, 2, 23, [54, 80], [66, 71], [87, 64], [107, 75]),
  ɑː: pose(17, 22, 0, 25, [56, 95], [70, 92], [94, 85], [115, 88]),
  ɒ: pose(14, 17, 4, 20, [58, 93], [72, 88], [99, 74], [116, 84]),
  ɔː: pose(10, 13, 7, 15, [60, 91], [74, 82], [100, 63], [116, 78]),
  ʊ: pose(6, 8, 5, 16, [58, 85], [72, 75], [97, 58], [113, 73]),
  uː: pose(4, 6, 9, 11, [58, 83], [72, 71], [98, 53], [114, 70]),
  p: { ...REST, gap: 0, jaw: 2 },
  f: pose(3, 4, -1, 26, [51, 80], [64, 70], [84, 65], [106, 76], { bite: 1, air: 1 }),
  θ: pose(8, 13, 0, 26, [27, 71], [56, 71], [80, 65], [104, 75], { air: 1 }),
  t: pose(3, 7, 0, 26, [50.5, 61.5], [61, 60], [84, 64], [106, 75]),
  s: pose(1.5, 7, -1, 29, [51, 66], [62, 60], [84, 62], [106, 75], { air: 1 }),
  ʃ: pose(2, 8, 7, 17, [54, 68], [65, 55], [84, 57], [106, 73], { air: 1 }),
  r: pose(4, 8, 5, 18, [61, 62], [70, 64], [90, 67], [109, 76]),
  k: pose(6, 9, 0, 25, [54, 82], [70, 70], [103, 52], [116, 68]),
  h: pose(7, 10, 0, 25, [52, 83], [66, 74], [87, 68], [107, 77], { air: 1 }),
};
const ALIKE = {
  i: 'iː',
  b: 'p',
  m: 'p',
  v: 'f',
  ð: 'θ',
  d: 't',
  n: 't',
  l: 't',
  z: 's',
  ʒ: 'ʃ',
  ɡ: 'k',
  ŋ: 'k',
  w: 'uː',
  j: 'iː',
};
/** Sounds that move. */
const GLIDES = {
  eɪ: ['e', 'ɪ'],
  aɪ: ['æ', 'ɪ'],
  ɔɪ: ['ɔː', 'ɪ'],
  aʊ: ['æ', 'ʊ'],
  əʊ: ['ə', 'ʊ'],
  tʃ: ['t', 'ʃ'],
  dʒ: ['t', 'ʃ'],
};

/** The poses that a sound goes through; silence has one too. */
export const posesOf = (sign) =>
  sign ? (GLIDES[sign] ?? [sign]).map((each) => POSES[ALIKE[each] ?? each]) : [REST];

/** `share` of the way from one pose to another. */
export const between = (from, to, share) =>
  Object.fromEntries(
    Object.keys(from).map((key) => [key, from[key] + (to[key] - from[key]) * share]),
  );

const at = ([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** A smooth line through points. */
function curve(points) {
  const all = [points[0], ...points, points.at(-1)];
  return points.slice(1).map((point, index) => {
    const [before, start, , after] = all.slice(index, index + 4);
    const handle = (from, other, sign) =>
      [0, 1].map((axis) => from[axis] + (sign * other[axis]) / 6);
    const lean = (a, b) => [b[0] - a[0], b[1] - a[1]];
    return `C${at(handle(start, lean(before, point), 1))} ${at(handle(point, lean(start, after), -1))} ${at(point)}`;
  });
}

/** Drawn in 0 to 160 by 0 to 150. */
export function sideView({ jaw, gap, pout, bite, air, ...tongue }) {
  const lipX = 30 - pout;
  const upperLip = 66 - gap * 0.35;
  const lowerLip = 70 + gap * 0.65 - bite * 3;
  const lowerX = lipX + 1 + bite * 5;
  const chin = jaw * 1.1;
  const head = [
    `M190-30L46-30C44 6 34 20 18 37Q14 44 24 47Q31 48 31 52`,
    `Q${lipX + 1} 55 ${lipX - 3} ${upperLip - 3}L${lipX + 8} ${upperLip + 2}L${lowerX + 8} ${lowerLip}`,
    `L${lowerX - 3} ${lowerLip + 4}Q${lowerX + 1} ${lowerLip + 10} 36 ${86 + chin}`,
    `Q26 ${94 + chin} 32 ${106 + chin}Q42 ${118 + chin} 66 ${116 + chin}Q94 ${116 + chin * 0.6} 100 190L190 190Z`,
  ].join('');
  const cavity = [
    `M${lipX + 3} ${upperLip + 2}L44 62C50 62 52 57 58 51C68 43 92 42 106 49Q120 56 121 66`,
    `Q124 55 131 55Q138 55 138 64L138 190L112 190Q108 122 84 ${112 + jaw}L56 ${103 + jaw}`,
    `Q48 ${96 + jaw} 45 ${86 + jaw}L${lowerX + 4} ${lowerLip + 1}Z`,
  ].join('');
  const { tipX, tipY, frontX, frontY, topX, topY, backX, backY } = tongue;
  const under = Math.max(tipX + 9, 53);
  const surface = [
    [tipX, tipY],
    [frontX, frontY],
    [topX, topY],
    [backX, backY],
    [122, 108],
    [121, 190],
  ];
  const body =
    `M${at([under + 8, 103 + jaw])}Q${under} ${(tipY + 9).toFixed(1)} ${at([tipX + 3, tipY + 4])}` +
    `Q${at([tipX - 2, tipY + 2.5])} ${at(surface[0])}${curve(surface).join('')}L110 190Q100 ${118 + jaw} ${at([under + 8, 103 + jaw])}Z`;
  const breath = [-5, 0, 5].map((rise) =>
    line(
      `M${lipX - 10} ${69 + gap * 0.2 + rise * 0.7}L${lipX - 24} ${69 + gap * 0.2 + rise * 1.6}`,
      '#3DB5D8',
      2,
      { opacity: air.toFixed(2) },
    ),
  );
  return [
    path(head, SKIN, { stroke: SKIN_EDGE, 'stroke-width': 1.6 }),
    path(cavity, CAVITY),
    // The palate's lining.
    line('M49 61C52 57 56 50 62 47C72 42 92 42 106 49Q119 55 121 66', GUM, 3.4),
    path(body, down(...TONGUE), { stroke: TONGUE_EDGE, 'stroke-width': 1.4 }),
    path('M42 56L49 56L47.5 67Q45.5 71.5 43.5 70Z', TOOTH, {
      stroke: '#D5DCE6',
      'stroke-width': 0.8,
    }),
    path(
      `M43.5 ${89 + jaw}L50 ${89 + jaw}L48.5 ${76 + jaw}Q46.5 ${71.5 + jaw} 45 ${75 + jaw}Z`,
      TOOTH,
      { stroke: '#D5DCE6', 'stroke-width': 0.8 },
    ),
    oval(lipX + 3.5, upperLip - 2.5, 9, 6, LIP, {
      stroke: LIP_EDGE,
      'stroke-width': 1,
      transform: `rotate(24 ${lipX + 2.5} ${upperLip - 2})`,
    }),
    oval(lowerX + 3.5, lowerLip + 3.5, 9, 6.2, LIP, {
      stroke: LIP_EDGE,
      'stroke-width': 1,
      transform: `rotate(-20 ${lowerX + 2.5} ${lowerLip + 3})`,
    }),
    air > 0.05 ? breath : '',
  ]
    .flat()
    .join('');
}

/** Drawn around the middle of the lips, 100 wide. */
export function frontView({ jaw, gap, pout, width, bite, tipX, tipY }) {
  const round = Math.max(0, pout) / 9;
  const half = gap * (0.62 + round * 0.12);
  const upper = -half * 0.8;
  const lower = half * 1.2 + (gap < 1 ? 0 : 0.5);
  const thick = 6.5 + round * 1.5;
  // Spread lips end in corners, round ones go round.
  const bend = (from, to) => from + (to - from) * Math.min(1, round * 1.3);
  const mouth = (top, bottom, w) => {
    const [sideX, sideY] = [w * bend(0.55, 1), bend(1.25, 0.7)];
    const [midX, midY] = [w * bend(0.2, 0.5), bend(1.25, 1.04)];
    return (
      `M${-w} 0C${-sideX} ${top * sideY} ${-midX} ${top * midY} 0 ${top}` +
      `C${midX} ${top * midY} ${sideX} ${top * sideY} ${w} 0` +
      `C${sideX} ${bottom * sideY} ${w * 0.5} ${bottom * 1.05} 0 ${bottom * 1.05}` +
      `C${-w * 0.5} ${bottom * 1.05} ${-sideX} ${bottom * sideY} ${-w} 0Z`
    );
  };
  const inner = mouth(upper, lower, width - 2.5);
  const isOut = tipX < 42;
  const teethLow = upper + Math.min(7.5, half * 1.1);
  return [
    // The lower half of a face.
    path(
      `M-52-90L52-90L52-30C52-4 46 ${24 + jaw} 24 ${42 + jaw}Q0 ${54 + jaw} -24 ${42 + jaw}C-46 ${24 + jaw} -52-4 -52-30Z`,
      SKIN,
      { stroke: SKIN_EDGE, 'stroke-width': 1.4 },
    ),
    line('M-9-25Q-5-21 0-22Q5-21 9-25', SKIN_EDGE, 2.2),
    line(`M-7 ${27 + jaw}Q0 ${24 + jaw} 7 ${27 + jaw}`, SKIN_EDGE, 1.6),
    path(mouth(upper - thick, lower + thick, width + 3), LIP, {
      stroke: LIP_EDGE,
      'stroke-width': 1,
    }),
    gap < 1
      ? line(
          `M${-width + 1} 0Q${-width * 0.4} 1.5 0 0Q${width * 0.4} 1.5 ${width - 1} 0`,
          LIP_EDGE,
          1.6,
        )
      : clipped(
          inner,
          path(inner, CAVITY),
          isOut
            ? ''
            : oval(
                0,
                lower + 3,
                width * 0.62,
                Math.max(3, half * 0.75 + (84 - tipY) * 0.18),
                TONGUE[1],
              ),
          path(
            `M${-width} -30L${width} -30L${width} ${teethLow}Q0 ${teethLow + 1.6} ${-width} ${teethLow}Z`,
            TOOTH,
          ),
          path(
            `M${-width} 40L${width} 40L${width} ${lower - 1.5 + jaw * 0.25}Q0 ${lower - 3 + jaw * 0.25} ${-width} ${lower - 1.5 + jaw * 0.25}Z`,
            TOOTH,
          ),
          isOut
            ? oval(0, teethLow + 2.6, width * 0.55, 4.6, TONGUE[0], {
                stroke: TONGUE_EDGE,
                'stroke-width': 1,
              })
            : '',
        ),
    bite > 0.3
      ? path(
          `M${-width * 0.5} ${upper - 0.5}L${width * 0.5} ${upper - 0.5}L${width * 0.46} ${upper + 4}L${-width * 0.46} ${upper + 4}Z`,
          TOOTH,
        )
      : '',
  ].join('');
}

/** Waves at the throat: the voice is on. */
export const voiceWaves = (strength) =>
  [7, 12, 17].map((r, index) =>
    circle(124, 138, r * (0.8 + strength * 0.25), 'none', {
      stroke: '#FFB52E',
      'stroke-width': 2,
      opacity: (strength * (0.9 - index * 0.25)).toFixed(2),
    }),
  );
