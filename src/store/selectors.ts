import {
  shallowEqual,
  // oxlint-disable-next-line no-restricted-imports -- what everybody else takes is made of it
  useSelector as useAnySelector,
  type TypedUseSelectorHook,
} from 'react-redux';

import type { RootState } from './state';

/** Reads the store, whose shape it knows. */
export const useSelector: TypedUseSelectorHook<RootState> = useAnySelector;

/** Reads a small record out of the store; the component draws anew only when a member changes. */
export const useShallowEqualSelector = <Selected>(selector: (state: RootState) => Selected) =>
  useSelector(selector, shallowEqual);
