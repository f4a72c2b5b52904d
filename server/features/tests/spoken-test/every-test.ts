import type { CourseMedia } from '../../../course/media-for';
import { outlineOf } from './outline';
import { GOODBYES } from './talk';
import { spokenTests } from './tests';

/** All that the tests can ask for, for making their media and for checking it. */
export function everySpokenTest(media: CourseMedia) {
  for (const test of spokenTests) {
    outlineOf(test, media);
    for (const { ask } of test.parts.flat()) media.line(ask, 'woman');
  }
  for (const text of Object.values(GOODBYES)) media.line(text, 'woman');
}
