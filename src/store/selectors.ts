import { shallowEqual, useSelector } from 'react-redux';

import type { RootState } from './state';

/** Reads a small record out of the store; the component draws anew only when a member changes. */
export const useShallowEqualSelector = <Selected>(selector: (state: RootState) => Selected) =>
  useSelector(selector, shallowEqual);

interface VocabularyFlow {
  ab?: { abTestingTuVung?: string; isFocusTuVung?: boolean };
}

/** Whether the vocabulary road outside the Learn tab is in front, on its own slice. */
export function useAbTestingTuVung() {
  const isNewFollowTuVung = useSelector(
    ({ ab }: VocabularyFlow) => ab?.abTestingTuVung === 'B' && ab.isFocusTuVung === true,
  );
  return { isNewFollowTuVung };
}
