import type { IpaLessonItem } from '../../../../src/features/account/accounts/store/sound-lesson';
import { isGuest, type Learner } from '../../../core/learner';
import { soundCourse, type SoundCourseLesson } from './course';
import { isPartLocked, isSoundPartDone } from './progress';
import { PARTS } from './questions';

/** How many lessons are open to guests. */
const FREE_LESSONS = 2;

export const needsSoundAccount = (learner: Learner, lesson: SoundCourseLesson) =>
  isGuest(learner) && soundCourse.indexOf(lesson) >= FREE_LESSONS;

export function lessonItem(learner: Learner, lesson: SoundCourseLesson): IpaLessonItem {
  const [pronounce, pair, practice] = PARTS.map((part) => ({
    type_learn: part,
    is_lock: isPartLocked(learner, lesson, part),
  }));
  return {
    id: lesson.id,
    description: `Âm /${lesson.sound}/ như trong “${lesson.example}”`,
    ...(needsSoundAccount(learner, lesson) && { is_lock_register: true }),
    pronounce,
    pair,
    practice,
  };
}

/** The first lesson that isn't done yet, or the last one if all are done. */
export const currentSoundLesson = (learner: Learner) =>
  soundCourse.find((lesson) => !PARTS.every((part) => isSoundPartDone(learner, lesson, part))) ??
  soundCourse.at(-1)!;
