/*
 * Registers the gym slice and its saga as one feature, and adds the params of two screens to the
 * shared route types.
 */
import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/features/learn-feed/store/road';
import type { Feature } from '#/services/feature';

import { gymReducer } from './slice';
import { gymSaga } from './worker';

/**
 * The study screen takes either a lesson or a mission's data, so readers must tell the shapes
 * apart before using lesson_id.
 */
declare module '#/services/navigation' {
  interface RouteParams {
    /** A lesson of the communication road, or one that a mission holds. */
    [SCREEN_NAME.STUDY_SCREEN]:
      | { lesson_id?: Id | null; isFromLearnFeed?: boolean; isOnboardFlow?: boolean }
      | { data: { level_mission_user_id: Id } };
    [SCREEN_NAME.OUTLINE_SCREEN]: { lesson_id?: Id | null; isFromLearnFeed?: boolean };
  }
}

export const studyRequests: Feature = { slices: { gym: gymReducer }, worker: gymSaga };
