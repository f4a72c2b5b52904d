import { stepFamily } from '#/features/study/study/step';
import type { Feature } from '#/services/feature';

import { saleProduceSaga } from './store/worker';

export const salesTalk: Feature = {
  worker: saleProduceSaga,
  steps: stepFamily(['SALE_CONVERSATION'], () => import('./steps')),
};
