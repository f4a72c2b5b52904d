import type { RefObject } from 'react';

import type { GlobalLoadingHandle } from '#/components/loaders/GlobalLoadingWithRef';
import type { HomePopup } from '#/features/study/store/topics';

export interface MyLearnProps {
  /** What greets the learner on the road: its title may point to the missions. */
  data: HomePopup | null;
  isShowDiscoveryMissionButton: string;
  loadingRef?: RefObject<GlobalLoadingHandle | null>;
}

/** Leads to the missions for newcomers. */
export function MyLearn(_props: MyLearnProps) {
  return null;
}
