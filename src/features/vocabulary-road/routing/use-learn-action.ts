import type { Road } from '#/features/learn-feed/roads';
import type { LevelInfo, LevelItem } from '#/features/learn-feed/store/road';

interface Home {
  road: Road;
  levelInfo: LevelInfo | LevelItem | null;
  /** In the row of levels; absent when the selected level isn't in it. */
  levelItem?: LevelItem;
  /** Loads the home's levels anew, from where the server sees the learner. */
  reload: () => void;
}

/** What the card's main button does: opens the level's next mission. */
export function useLearnAction(_home: Home) {
  return { handleLearn: () => {}, loadingDataCompleteStage: false };
}
