import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

export const situationSteps: Feature = {
  steps: stepFamily(
    {
      CHOOSE_ANSWER_QNA: { needsVoice: false },
      TRANSLATE_VA: { needsVoice: false },
      PICK_IMAGE: { needsVoice: false },
      CODE_SWITCH_CHOOSE_MEANING: { needsVoice: false },
      OUTLINE_PRACTICE_SPEAK: { needsVoice: false, hidesHeader: true },
      WATCH_VIDEO: { needsVoice: false, hidesHeader: true },
      BREAK: { needsVoice: false },
      INSTRUCTION_FINISH_V2: { needsVoice: false },
    },
    () => import('./steps'),
  ),
};
