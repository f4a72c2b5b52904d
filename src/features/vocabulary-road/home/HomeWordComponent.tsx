import type { RefObject } from 'react';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import type { HighLightHandle } from '#/features/learn-feed/components/ModalHighLight';

export interface HomeWordProps {
  /** Covers the home while the learner changes roads. */
  loadingRemoteRef: RefObject<GlobalLoadingHandle | null>;
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

/** The vocabulary road in the Learn tab. */
export function HomeWordComponent(_props: HomeWordProps) {
  return null;
}
