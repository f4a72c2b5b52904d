import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const scoredSteps: Feature = {
  steps: stepFamily(
    {
      LEARNING_CARD: { closeEvent: ['learning_card', 'learning_card_act_exit'] },
      SPEAKING_PHRASE: {},
      SPEAKING_WORD: {},
    },
    () => import('./steps'),
  ),
};
