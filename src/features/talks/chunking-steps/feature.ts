import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const chunkingSteps: Feature = {
  steps: stepFamily(
    [
      'OPEN_DIALOGUE',
      'CHOOSE_PICTURE',
      'WARM_UP',
      'WRAP_UP_KNOWLEDGE',
      'ROLE_PLAY',
      'ANSWER_WITH_PICTURE',
      'CONVERSATION_COMPLETED',
    ],
    () => import('./steps'),
  ),
};
