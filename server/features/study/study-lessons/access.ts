import { isGuest } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { accountNeeded, Refusal } from '../../../core/refusal';
import { findLesson } from '../../../course/topics';
import { studyLesson } from './course/lesson';

export const noSuchLesson = () => new Refusal(100, 'Không tìm thấy bài học này.');

/**
 * Finds a lesson, and refuses the request if there is none or if a guest needs an account for it. Every
 * route that returns a lesson's content must call this first.
 */
export function openLesson(asker: Asker, id: unknown) {
  const lesson = studyLesson(asker, Number(id));
  if (!lesson) throw noSuchLesson();
  const access = findLesson(lesson.lesson_id)?.lesson.access ?? 'DEVICE';
  if (access !== 'DEVICE' && isGuest(asker.learner)) throw accountNeeded();
  return lesson;
}
