import type { LearnTypeOutline } from '../../../../src/features/study/study-lessons/records';
import type { Learner } from '../../../core/learner';
import {
  advanceMission,
  finishLesson,
  isLessonDone,
  isMissionDone,
  progressOf,
} from '../../../core/progress';
import { findMission } from '../../../course/levels';
import { findLesson } from '../../../course/topics';
import { missionOfLesson } from './course/lesson';

export function isLessonPartDone(learner: Learner, lessonId: number, part: LearnTypeOutline) {
  if (part === 'EXTEND') return progressOf(learner).extended?.includes(lessonId) ?? false;
  const mission = findMission(missionOfLesson(lessonId))?.mission;
  if (mission) return isMissionDone(learner, mission);
  return isLessonDone(learner, lessonId);
}

/**
 * Marks a part of a lesson as done. Only the basic part counts as progress on a road. Onboarding lessons
 * don't count at all.
 */
export function finishLessonPart(learner: Learner, lessonId: number, part: LearnTypeOutline) {
  const progress = progressOf(learner);
  const missionId = missionOfLesson(lessonId);
  if (part === 'EXTEND') progress.extended = [...new Set([...(progress.extended ?? []), lessonId])];
  else if (missionId) advanceMission(learner, missionId);
  else if (findLesson(lessonId)) finishLesson(learner, lessonId);
}
