/*
 * Registers the eleven drill step types as one family. Their code sits behind a dynamic import, so
 * evaluating this module does not yet load the steps.
 */
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const drillSteps: Feature = {
  steps: stepFamily(
    {
      LEARNING_MEANING: {},
      CHOOSE_PHRASE: {},
      LISTEN_AND_CHOOSE_ANSWER_WORD: {},
      DRAG_DROP_WORD: {},
      GUESSING_SENTENCE_WORD: {},
      CODE_SWITCHING_WORD: {},
      LISTEN_ARRANGE_WORD: {},
      LISTEN_VIDEO_WORD: {},
      GUESSING_IMAGE: {},
      LISTEN_ARRANGE_WORD_SPEAK: {},
      LISTEN_VIDEO_WORD_SPEAK: {},
    },
    () => import('./steps'),
  ),
};
