/*
 * Checks which steps of a record are played and how far they fill the progress bar. The records
 * are deliberately malformed in places, so they are cast to the type that the functions expect.
 */
import type { LessonData } from '../records';
import { percentAt, readLesson } from './lesson';

const recordOf = (...steps: unknown[]) => ({ lesson_details: steps }) as LessonData;
const back = (is_back_to_outline: unknown) => ({ data: { is_back_to_outline } });

it.each([
  ['all steps', [{}, {}, {}], 3],
  [
    'the steps up to the first one that leads back to the outline',
    [{}, back(true), back(true), {}],
    2,
  ],
  ['all steps if `is_back_to_outline` isn’t a boolean', [back('true'), {}], 2],
  [
    'a step with malformed content, and skips entries that aren’t objects',
    [{ data: 'x' }, null, 5],
    1,
  ],
])('plays %s', (_, steps, length) => {
  const lesson = readLesson(recordOf(...steps));
  expect(lesson?.steps).toHaveLength(length);
  expect(lesson?.steps.map(({ data }) => typeof data)).not.toContain('string');
});

it.each([undefined, {}, recordOf(), { lesson_details: 'none' }])(
  'finds no lesson in %j',
  (record) => {
    expect(readLesson(record as LessonData)).toBeUndefined();
  },
);

// An outline in front isn't counted: of 5 steps, 4 count, so index 1 gives 1 / 4 = 25 percent,
// while a learning card in front gives 1 / 5 = 20. An outline alone leaves a length of 0, which
// must give 0 and not NaN.
it.each([
  ['OUTLINE', 5, 1, 25],
  ['OUTLINE', 5, 4, 100],
  ['OUTLINE', 1, 0, 0],
  ['LEARNING_CARD', 5, 1, 20],
])(
  'with %s as the first of %i steps, fills the progress bar at the step with index %i to %i percent',
  (type, length, cursor, percent) => {
    const steps = Array.from({ length }, (_, index) => ({
      type: index ? 'BREAK' : type,
      data: {},
    }));
    expect(percentAt(steps, cursor)).toBe(percent);
  },
);
