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
/** The points at which one colour ends and the next begins. In between, they blend. */
const EDGES = [19, 20, 39, 40, 59, 60, 79, 80];
const EDGE_COLORS = BANDS.flatMap((color) => [color, color]).slice(1, -1);

/** The colour of the whole bar when it shows a number of points. */
export function barColor(points: number) {
  'worklet';
  return interpolateColor(points, EDGES, EDGE_COLORS);
}
