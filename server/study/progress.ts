import type { LearnTypeOutline } from '../../src/features/study-requests/lesson';
import { levels } from '../course/levels';
import { findLesson } from '../course/topics';
import type { Learner } from '../learners';
import { advanceMission, finishLesson, isLessonDone, isMissionDone, progressOf } from '../progress';
import { MISSION_LESSON } from './course/lesson';

/** The one mission that holds a study lesson. Its saves name only the lesson. */
const mission = levels
  .flatMap(({ missions }) => missions)
  .find(({ type }) => type === 'giao_tiep')!;

export function isLessonPartDone(learner: Learner, lessonId: number, part: LearnTypeOutline) {
  if (part === 'EXTEND') return progressOf(learner).extended?.includes(lessonId) ?? false;
  if (lessonId === MISSION_LESSON) return isMissionDone(learner, mission);
  return isLessonDone(learner, lessonId);
}

/** Only the basic part counts on the roads, and nothing of the onboarding. */
export function finishLessonPart(learner: Learner, lessonId: number, part: LearnTypeOutline) {
  const progress = progressOf(learner);
  if (part === 'EXTEND') progress.extended = [...new Set([...(progress.extended ?? []), lessonId])];
  else if (lessonId === MISSION_LESSON) advanceMission(learner, mission.id);
  else if (findLesson(lessonId)) finishLesson(learner, lessonId);
}
