import type { LessonData } from '../records';
import { percentAt, readLesson } from './lesson';

const recordOf = (...steps: unknown[]) => ({ lesson_details: steps }) as LessonData;
const back = (is_back_to_outline: unknown) => ({ data: { is_back_to_outline } });

it.each([
  ['all steps', [{}, {}, {}], 3],
  ['up to the first that leads back to the outline', [{}, back(true), back(true), {}], 2],
  ['past a mark that is only a text', [back('true'), {}], 2],
  ['a step whose content is no record, but nothing that is no step', [{ data: 'x' }, null, 5], 1],
])('a lesson plays %s', (_, steps, length) => {
  const lesson = readLesson(recordOf(...steps));
  expect(lesson?.steps).toHaveLength(length);
  expect(lesson?.steps.map(({ data }) => typeof data)).not.toContain('string');
});

it.each([undefined, {}, recordOf(), { lesson_details: 'none' }])('%j is no lesson', (record) => {
  expect(readLesson(record as LessonData)).toBeUndefined();
});

it.each([
  ['OUTLINE', 5, 1, 25],
  ['OUTLINE', 5, 4, 100],
  ['OUTLINE', 1, 0, 0],
  ['LEARNING_CARD', 5, 1, 20],
])('after %s, of %i steps the one at %i shows %i percent', (type, length, cursor, percent) => {
  const steps = Array.from({ length }, (_, index) => ({ type: index ? 'BREAK' : type, data: {} }));
  expect(percentAt(steps, cursor)).toBe(percent);
});
