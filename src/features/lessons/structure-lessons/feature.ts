import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const structureLessons: Feature = {
  screens: {
    [SCREEN_NAME.STRUCT_PHRASE]: () => import('./screens/StructPhraseScreen'),
    [SCREEN_NAME.FINISH_LEARN_STRUCT]: () => import('./screens/FinishLearnStruct'),
  },
};
