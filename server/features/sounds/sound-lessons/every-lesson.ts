import type { LessonMedia } from '../../../course/lesson-media';
import { soundCourse } from './course';
import { newerItems } from './newer-lesson';
import { PARTS, questionsOf } from './questions';

/**
 * All lessons of both pronunciation courses. They are used to generate the media files, and to test the
 * lessons.
 */
export const everySoundLesson = (media: LessonMedia) => ({
  lessons: soundCourse.map((lesson) => ({
    lesson,
    parts: PARTS.map((part) => ({ part, questions: questionsOf(lesson, part, media) })),
  })),
  items: newerItems(media),
});
