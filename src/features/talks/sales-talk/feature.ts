/*
 * Registers the sales talk as a lesson step whose player is imported on demand.
 */
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const salesTalk: Feature = {
  steps: stepFamily(
    { SALE_CONVERSATION: { hidesHeader: true, hasOwnWayOn: true } },
    () => import('./steps'),
  ),
};
