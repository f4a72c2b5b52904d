/*
 * Registers the study saga as the feature's worker and adds the study screen's parameters to the
 * navigation types.
 */
import type { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { studySaga } from './store/worker';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.STUDY_SCREEN]: { lesson_id: number | string; isFromLearnFeed?: boolean };
  }
}

export const study: Feature = { worker: studySaga };
