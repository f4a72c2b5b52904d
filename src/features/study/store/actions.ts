/*
 * Declares the action that asks for the learner's situation, and the shape of its reply.
 */
import { requestAction } from '#/store/requests';

/** What there is to learn. */
export interface SituationResponse {
  onboard_topic?: { current_lesson?: { lesson_id?: number | string } };
  [field: string]: unknown;
}

export const requestSituation = requestAction<object, SituationResponse>('REQUEST_SITUATION');
