/*
 * Pairs eight step types with their options and with a function that imports the players, so
 * listing the types doesn't load the screens.
 */
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const situationSteps: Feature = {
  steps: stepFamily(
    {
      CHOOSE_ANSWER_QNA: {},
      TRANSLATE_VA: {},
      PICK_IMAGE: {},
      CODE_SWITCH_CHOOSE_MEANING: {},
      OUTLINE_PRACTICE_SPEAK: { hidesHeader: true },
      WATCH_VIDEO: { hidesHeader: true },
      BREAK: {},
      INSTRUCTION_FINISH_V2: {},
    },
    () => import('./steps'),
  ),
};
