import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const scoredSteps: Feature = {
  steps: stepFamily(
    {
      LEARNING_CARD: { needsVoice: true, closeEvent: ['learning_card', 'learning_card_act_exit'] },
      SPEAKING_PHRASE: { needsVoice: true },
      SPEAKING_WORD: { needsVoice: true },
    },
    () => import('./steps'),
  ),
};
