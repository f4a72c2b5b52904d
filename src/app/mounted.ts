import type { Feature } from '#/services/feature';

import { core } from './core';
import * as list from './features';

export const features: readonly Feature[] = [core, ...Object.values(list)];
