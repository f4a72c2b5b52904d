import { requestDataFromLearnFeed } from '#/features/study/study-lessons/requests';
import type { RequestPayload } from '#/store/answer';

import type { ListeningLesson } from '../records';
import { onRequestGetListen } from '../requests';
import type { ListeningParams } from '../route-params';
import { playableSteps } from './playable-steps';

/** Requests the lesson. A mission's lesson comes from the road, any other from the listening course. */
export function requestLesson({
  data: { lessonId, level_mission_user_id } = {},
  ...payload
}: RequestPayload<ListeningParams, ListeningLesson>) {
  return level_mission_user_id
    ? requestDataFromLearnFeed({ ...payload, data: { level_mission_user_id } })
    : onRequestGetListen({ ...payload, data: { lessonId } });
}

/**
 * Turns the server's reply into the lesson. A mission's lesson is opened without the ids of the lesson and
 * its stage, so they come from the reply. For any other lesson, they are parameters of the screen.
 */
export function shapeLesson(reply: ListeningLesson, params: ListeningParams) {
  const steps = playableSteps(reply);
  const { lesson_id, stage_id, turn_play: turnPlay } = reply;
  const ids = params.level_mission_user_id
    ? { lessonId: lesson_id, stageId: stage_id, turnPlay }
    : { lessonId: params.lessonId, stageId: params.course_stage_id, turnPlay };
  return steps.length ? { steps, ids } : undefined;
}
