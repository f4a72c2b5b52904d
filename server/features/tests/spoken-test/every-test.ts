import type { CourseMedia } from '../../../course/media-for';
import { outlineOf } from './outline';
import { GOODBYES } from './talk';
import { spokenTests } from './tests';

/** Requests every picture and voice that the tests use, so that these files can be generated and checked. */
export function everySpokenTest(media: CourseMedia) {
  for (const test of spokenTests) {
    outlineOf(test, media);
    for (const { ask } of test.parts.flat()) media.line(ask, 'woman');
  }
  for (const text of Object.values(GOODBYES)) media.line(text, 'woman');
}
