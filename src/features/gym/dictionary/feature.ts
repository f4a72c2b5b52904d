import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { dictionaryReducer } from './store/slice';
import { dictionarySaga } from './store/worker';

export const dictionary: Feature = {
  slices: { dic: dictionaryReducer },
  worker: dictionarySaga,
  screens: {
    [SCREEN_NAME.DICTIONARY_SCREEN]: () => import('./screens/DictionaryScreen'),
    [SCREEN_NAME.DICTIONARY_DETAIL_SCREEN]: () => import('./screens/DictionaryDetail'),
  },
};
