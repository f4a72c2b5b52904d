import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { dictionaryReducer } from './slice';

export const dictionary: Feature = {
  slices: { dic: dictionaryReducer },
  screens: {
    [SCREEN_NAME.DICTIONARY_SCREEN]: () => import('./screens/DictionaryScreen'),
    [SCREEN_NAME.DICTIONARY_DETAIL_SCREEN]: () => import('./screens/DictionaryDetail'),
  },
};
