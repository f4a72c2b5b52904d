import type { RefObject } from 'react';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';

export interface BranchProps {
  isLoadingContentLevel: boolean;
  /** It stands on the communication road, and leads to the other one. */
  isTalking: boolean;
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** Leads from one road to the other. */
export function BranchComponent(_props: BranchProps) {
  return null;
}
