/*
 * Maps the types of dialogue steps to the components that play them. `satisfies` checks the map
 * but keeps its exact keys, which the tests use through `keyof typeof steps`.
 */
import type { StepPlayers } from '#/features/study/study-lessons/step';

import { ChoosePicture } from './ChoosePicture';
import { ConversationComplete } from './conversation/ConversationComplete';
import { SituationComponent } from './situation/SituationComponent';
import { WarmUpComponent } from './warm-up/WarmUpComponent';
import { WrapUpComponent } from './wrap-up/WrapUpComponent';

export default {
  OPEN_DIALOGUE: SituationComponent,
  CHOOSE_PICTURE: ChoosePicture,
  WARM_UP: WarmUpComponent,
  WRAP_UP_KNOWLEDGE: WrapUpComponent,
  CONVERSATION_COMPLETED: ConversationComplete,
} satisfies StepPlayers;
