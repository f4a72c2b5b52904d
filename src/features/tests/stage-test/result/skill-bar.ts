import { interpolateColor } from 'react-native-reanimated';

import { CommonColors } from '#/theme/colors';

export const SEGMENTS = [0, 1, 2, 3, 4];
/** How many points fill one segment. */
const POINTS = 20;

/**
 * How full a segment is, in percent. The segments fill one after another, and `done` is how many the
 * animation has filled so far.
 */
export function segmentFill(percent: number, index: number, done: number) {
  'worklet';
  const own = Math.round((percent - POINTS * index) * (100 / POINTS));
  const share = Math.min(Math.max(done - index, 0), 1);
  return Math.min(Math.max(own, 0), 100) * share;
}

const BANDS = ['#FFE5CC', '#FFBD80', CommonColors.orange7, CommonColors.orange4, '#1DAD87'];
/** The scores between which one colour blends into the next: from 19 to 20, from 39 to 40, and so on. */
const EDGES = [19, 20, 39, 40, 59, 60, 79, 80];
const EDGE_COLORS = BANDS.flatMap((color) => [color, color]).slice(1, -1);

/** The colour of the whole bar while it shows this many points. */
export function barColor(points: number) {
  'worklet';
  return interpolateColor(points, EDGES, EDGE_COLORS);
}
