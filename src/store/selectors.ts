import {
  shallowEqual,
  // oxlint-disable-next-line no-restricted-imports -- the hook that all other files use wraps it
  useSelector as useAnySelector,
  type TypedUseSelectorHook,
} from 'react-redux';

import type { RootState } from './state';

/** The `useSelector` of `react-redux`, typed for this app's store. */
export const useSelector: TypedUseSelectorHook<RootState> = useAnySelector;

/**
 * Reads a small record from the store. The component renders again only when one of the record's members has
 * changed.
 */
export const useShallowEqualSelector = <Selected>(selector: (state: RootState) => Selected) =>
  useSelector(selector, shallowEqual);
