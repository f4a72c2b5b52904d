/*
 * Declares the chunking steps as a feature, with the options of each step type and a function that
 * loads their components. The dynamic `import` defers that module until the function is called.
 */
import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

const family = stepFamily(
  {
    OPEN_DIALOGUE: { closeEvent: ['start_conversation', 'start_conversation_exit'] },
    CHOOSE_PICTURE: { closeEvent: ['suitable_image', 'suitable_image_exit'] },
    WARM_UP: { closeEvent: ['warm_up_question', 'warm_up_question_exit'] },
    WRAP_UP_KNOWLEDGE: {},
    ROLE_PLAY: { hidesHeader: true, closeEvent: ['role_play_1', 'role_play_1_exit'] },
    ANSWER_WITH_PICTURE: { closeEvent: ['guessing_image', 'guessing_image_exit'] },
    CONVERSATION_COMPLETED: { closeEvent: ['conversation_complete', 'conversation_complete_exit'] },
  },
  () => import('./steps'),
);

/**
 * The spread copies the family, so `reportFeature` is added without changing `family` itself.
 */
export const chunkingSteps: Feature = { steps: { ...family, reportFeature: 'new_chunking' } };
