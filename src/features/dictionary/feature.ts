/*
 * Adds the dictionary's reducer to the store as `dic`, along with its saga.
 */
import type { Feature } from '#/services/feature';

import { dictionaryReducer } from './store/slice';
import { dictionarySaga } from './store/worker';

export const dictionary: Feature = {
  slices: { dic: dictionaryReducer },
  worker: dictionarySaga,
  screens: {},
};
