import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import type { LearnedStructure } from './step';

export interface StructPhraseParams {
  level_id?: Id | null;
  level_mission_user_id: Id;
  isRelearn?: boolean;
}

export interface FinishLearnStructParams {
  data?: LearnedStructure[] | null;
  turnPlay: number;
  level_id: Id;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.STRUCT_PHRASE]: StructPhraseParams;
    [SCREEN_NAME.FINISH_LEARN_STRUCT]: FinishLearnStructParams;
  }
}
