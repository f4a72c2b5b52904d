/*
 * Connects the request for a listening lesson's data to its endpoint, and declares the parameters
 * that the listening screen takes.
 */
import type { SCREEN_NAME } from '#/constants/route-names';
import { learnFeedEndPoints } from '#/features/learn-feed/learning/endpoints';
import type { Id } from '#/features/learn-feed/store/road';
import type { Feature } from '#/services/feature';
import { answer, latest } from '#/store/requests';

import { requestDataFromLearnFeed } from './store/actions';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.LISTENING_SCREEN]: {
      level_mission_user_id: Id;
      isFromHome: boolean;
    };
  }
}

export const listening: Feature = {
  worker: latest(
    requestDataFromLearnFeed,
    answer(learnFeedEndPoints.requestDataListen, {
      // `status` is spread last, so the response's own status replaces a field of that name in
      // `data`.
      give: ({ data, status }) => ({ ...data, status }),
    }),
  ),
};
