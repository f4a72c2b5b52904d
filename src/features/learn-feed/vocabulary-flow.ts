import { useSelector } from 'react-redux';

import type { RootState } from '#/store/state';

/** Whether the vocabulary road outside the Learn tab is in front, on its own slice. */
export function useAbTestingTuVung() {
  const isNewFollowTuVung = useSelector(
    ({ ab }: RootState) => ab.abTestingTuVung === 'B' && ab.isFocusTuVung,
  );
  return { isNewFollowTuVung };
}
