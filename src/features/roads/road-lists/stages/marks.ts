import type { SituationItem, StageItem } from '#/features/course/learn-feed/store/road';
import type { RoadState } from '#/features/course/learn-feed/store/slice';

export interface MarkedSituation extends SituationItem {
  /** The badge on the card of the learner's current situation. If it is empty, no badge is shown. */
  contentLearnCurrent?: string;
}

export interface MarkedStage extends StageItem {
  situations?: MarkedSituation[];
  /** The index of the learner's current situation. */
  learnCurrent?: number;
}

type Road = Pick<
  RoadState,
  'stages' | 'current_stage_index' | 'current_situation_index' | 'is_continue_current_situation'
>;

/**
 * Returns the text of the badge. It is empty for null, which means that the situation is neither under way
 * nor the next one.
 */
function badgeOf(isUnderWay?: boolean | null) {
  if (isUnderWay === null) return '';
  return isUnderWay ? 'Đang học' : 'Bài tiếp theo';
}

/** Marks the learner's current situation, and the stage that contains it. */
export function markStages({ stages, ...road }: Road): MarkedStage[] {
  const { current_stage_index, current_situation_index: learnCurrent } = road;
  return stages.map((stage, place) => {
    if (place !== current_stage_index || learnCurrent === null) return stage;
    const situations = stage.situations?.map((situation, index) =>
      index === learnCurrent
        ? { ...situation, contentLearnCurrent: badgeOf(road.is_continue_current_situation) }
        : situation,
    );
    return situations?.[learnCurrent] ? { ...stage, situations, learnCurrent } : stage;
  });
}
