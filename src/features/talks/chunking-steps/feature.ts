import { stepFamily } from '#/features/study/study-lessons/step';
import type { Feature } from '#/services/feature';

const family = stepFamily(
  {
    OPEN_DIALOGUE: {
      needsVoice: false,
      closeEvent: ['start_conversation', 'start_conversation_exit'],
    },
    CHOOSE_PICTURE: {
      needsVoice: false,
      closeEvent: ['suitable_image', 'suitable_image_exit'],
    },
    WARM_UP: {
      needsVoice: false,
      closeEvent: ['warm_up_question', 'warm_up_question_exit'],
    },
    WRAP_UP_KNOWLEDGE: { needsVoice: false },
    ROLE_PLAY: {
      needsVoice: true,
      hidesHeader: true,
      closeEvent: ['role_play_1', 'role_play_1_exit'],
    },
    ANSWER_WITH_PICTURE: {
      needsVoice: true,
      closeEvent: ['guessing_image', 'guessing_image_exit'],
    },
    CONVERSATION_COMPLETED: {
      needsVoice: true,
      closeEvent: ['conversation_complete', 'conversation_complete_exit'],
    },
  },
  () => import('./steps'),
);

export const chunkingSteps: Feature = { steps: { ...family, reportFeature: 'new_chunking' } };
