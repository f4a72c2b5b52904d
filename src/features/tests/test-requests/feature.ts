/*
 * Hands the stage test worker to the app as a feature.
 */
import type { Feature } from '#/services/feature';

import { testFinishSaga } from './worker';

export const testRequests: Feature = { worker: testFinishSaga };
