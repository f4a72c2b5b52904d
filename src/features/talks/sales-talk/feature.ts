import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const salesTalk: Feature = {
  steps: stepFamily(
    { SALE_CONVERSATION: { needsVoice: false, hidesHeader: true } },
    () => import('./steps'),
  ),
};
