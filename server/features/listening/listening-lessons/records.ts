import type { ListeningLesson as LessonRecord } from '../../../../src/features/listening/listening-lessons/records';
import type { Call } from '../../../core/call';
import { nextTurn } from '../../../core/turns';
import type { Level, Mission } from '../../../course/levels';
import { mediaFor } from '../../../course/media-for';
import { lessonOfLevel, stepsOf, type ListeningLesson } from './course';

/** A lesson as it is sent to the app. Each call starts a new run. */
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

/** The lesson of a listening mission: the one about the subject of its level. Empty if there is none. */
export function listeningMission(call: Call, level: Level, mission: Mission) {
  const lesson = lessonOfLevel(level.id);
  return lesson ? lessonRecord(call, lesson, mission.id) : {};
}
