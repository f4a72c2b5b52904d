import type { RefObject } from 'react';

import type { HighLightHandle } from '#/features/learn-feed/components/ModalHighLight';
import type { Road } from '#/features/learn-feed/roads';
import type { LevelInfo, LevelItem } from '#/features/learn-feed/store/road';

export interface ContentLevelProps {
  road: Road;
  /** For a locked level what the row of levels knows of it; null while it loads. */
  levelInfo: LevelInfo | LevelItem | null;
  isLoadingContentLevel: boolean;
  /** The level could not be loaded. */
  isFailed: boolean;
  onReload: () => void;
  /** Opens the level's next mission. */
  handleLearnOne: () => void;
  /** That is on its way. */
  loadingDataCompleteStage: boolean;
  modalHighLightRef: RefObject<HighLightHandle | null>;
}

/** The level that the learner has selected, with its missions. */
export function ContentLevel(_props: ContentLevelProps) {
  return null;
}
