import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const drillSteps: Feature = {
  steps: stepFamily(
    {
      LEARNING_MEANING: { needsVoice: false },
      CHOOSE_PHRASE: { needsVoice: false },
      LISTEN_AND_CHOOSE_ANSWER_WORD: { needsVoice: false },
      DRAG_DROP_WORD: { needsVoice: false },
      GUESSING_SENTENCE_WORD: { needsVoice: false },
      CODE_SWITCHING_WORD: { needsVoice: false },
      LISTEN_ARRANGE_WORD: { needsVoice: false },
      LISTEN_VIDEO_WORD: { needsVoice: false },
      GUESSING_IMAGE: { needsVoice: true },
      LISTEN_ARRANGE_WORD_SPEAK: { needsVoice: true },
      LISTEN_VIDEO_WORD_SPEAK: { needsVoice: true },
    },
    () => import('./steps'),
  ),
};
