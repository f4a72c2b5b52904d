import { shallowEqual, useSelector } from 'react-redux';

import type { RootState } from './state';

/** Reads a small record out of the store; the component draws anew only when a member changes. */
export const useShallowEqualSelector = <Selected>(selector: (state: RootState) => Selected) =>
  useSelector(selector, shallowEqual);
