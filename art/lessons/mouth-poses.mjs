// The position of the lips, the jaw and the tongue for each sound.

/**
 * The position of the mouth while a sound is made.
 *
 * From the side, facing left: `jaw` is how far it has dropped, `gap` is the distance between the lips, and
 * `pout` is how far they stick out. The tongue goes from its `tip` over its `front` and `top` to its `back`.
 * From the front: `width` is half the width of the mouth.
 *
 * `bite` puts the upper teeth on the lower lip, and `air` shows a stream of breath.
 */
const pose = (jaw, gap, pout, width, tip, front, top, back, more = {}) => ({
  jaw,
  gap,
  pout,
  width,
  bite: 0,
  air: 0,
  tipX: tip[0],
  tipY: tip[1],
  frontX: front[0],
  frontY: front[1],
  topX: top[0],
  topY: top[1],
  backX: back[0],
  backY: back[1],
  ...more,
});

const REST = pose(1, 0, 0, 24, [51, 78], [64, 68], [84, 63], [106, 76]);

/** The poses, by the course's phonetic signs. */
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
/** Sounds during which the mouth moves from one pose to another. */
const GLIDES = {
  eɪ: ['e', 'ɪ'],
  aɪ: ['æ', 'ɪ'],
  ɔɪ: ['ɔː', 'ɪ'],
  aʊ: ['æ', 'ʊ'],
  əʊ: ['ə', 'ʊ'],
  tʃ: ['t', 'ʃ'],
  dʒ: ['t', 'ʃ'],
};

/** The poses that a sound goes through. Without a sign, returns the pose for silence. */
export const posesOf = (sign) =>
  sign ? (GLIDES[sign] ?? [sign]).map((each) => POSES[ALIKE[each] ?? each]) : [REST];

/** The pose between two others. `share` is how much of the way is done, from 0 to 1. */
export const between = (from, to, share) =>
  Object.fromEntries(
    Object.keys(from).map((key) => [key, from[key] + (to[key] - from[key]) * share]),
  );
