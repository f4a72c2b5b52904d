import type { Feature } from '#/services/feature';

import { libraryVideoSaga } from './worker';

export const videos: Feature = { worker: libraryVideoSaga };
