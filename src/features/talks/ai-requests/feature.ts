/*
 * Registers the saga that answers the tutor requests.
 */
import type { Feature } from '#/services/feature';

import { freeTalkSaga } from './worker';

export const aiRequests: Feature = { worker: freeTalkSaga };
