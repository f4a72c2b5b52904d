import type { RefObject } from 'react';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';

export interface SituationHomeProps {
  /** Covers the home while it loads; a home on a screen of its own has none. */
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** The communication road. */
export function SituationHomeWithOnboard(_props: SituationHomeProps) {
  return null;
}
