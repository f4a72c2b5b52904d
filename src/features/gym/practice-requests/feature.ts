import type { Feature } from '#/services/feature';

import { practiceSaga } from './worker';

export const practiceRequests: Feature = { worker: practiceSaga };
