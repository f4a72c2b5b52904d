import type { ListeningLesson as LessonRecord } from '../../../../src/features/listening/listening-lessons/records';
import type { Call } from '../../../core/call';
import { nextTurn } from '../../../core/turns';
import type { Level, Mission } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { lessonOfLevel, stepsOf, type ListeningLesson } from './course';

/** Each counts as a new turn. */
export const lessonRecord = (
  call: Call,
  lesson: ListeningLesson,
  missionId?: number,
): LessonRecord => ({
  lesson_id: lesson.id,
  stage_id: lesson.stageId,
  turn_play: nextTurn(call.learner, missionId),
  lesson_data: stepsOf(lesson, mediaFor(call)),
});

/** A mission plays the course's lesson about the subject of its level. */
export function listeningMission(call: Call, level: Level, mission: Mission) {
  const lesson = lessonOfLevel(level.id);
  return lesson ? lessonRecord(call, lesson, mission.id) : {};
}
