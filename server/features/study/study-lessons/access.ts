import { isGuest } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { accountNeeded, Refusal } from '../../../core/refusal';
import { findLesson } from '../../../course/topics';
import { studyLesson } from './course/lesson';

export const noSuchLesson = () => new Refusal(100, 'Không tìm thấy bài học này.');

/** The lesson that is asked for. Everything that hands out a lesson's content begins so. */
export function openLesson(asker: Asker, id: unknown) {
  const lesson = studyLesson(asker, Number(id));
  if (!lesson) throw noSuchLesson();
  const access = findLesson(lesson.lesson_id)?.lesson.access ?? 'DEVICE';
  if (access !== 'DEVICE' && isGuest(asker.learner)) throw accountNeeded();
  return lesson;
}
