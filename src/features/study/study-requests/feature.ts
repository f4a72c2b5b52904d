/*
 * Hands the store the saga that carries out the study requests.
 */
import type { Feature } from '#/services/feature';

import { gymSaga } from './worker';

export const studyRequests: Feature = { worker: gymSaga };
