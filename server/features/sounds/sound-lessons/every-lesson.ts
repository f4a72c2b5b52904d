import type { LessonMedia } from '../../../course/lesson-media';
import { soundCourse } from './course';
import { newerItems } from './newer-lesson';
import { PARTS, questionsOf } from './questions';

/** All that a learner can ever be shown, for making its media and for checking it. */
export const everySoundLesson = (media: LessonMedia) => ({
  lessons: soundCourse.map((lesson) => ({
    lesson,
    parts: PARTS.map((part) => ({ part, questions: questionsOf(lesson, part, media) })),
  })),
  items: newerItems(media),
});
