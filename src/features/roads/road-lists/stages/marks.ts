import type { SituationItem, StageItem } from '#/features/course/learn-feed/store/road';
import type { RoadState } from '#/features/course/learn-feed/store/slice';

export interface MarkedSituation extends SituationItem {
  /** Stands on the card of the learner's own situation; an empty one on none. */
  contentLearnCurrent?: string;
}

export interface MarkedStage extends StageItem {
  situations?: MarkedSituation[];
  /** The place of the learner's own situation. */
  learnCurrent?: number;
}

type Road = Pick<
  RoadState,
  'stages' | 'current_stage_index' | 'current_situation_index' | 'is_continue_current_situation'
>;

/** Null is an answer of its own: neither under way nor to come. */
function badgeOf(isUnderWay?: boolean | null) {
  if (isUnderWay === null) return '';
  return isUnderWay ? 'Đang học' : 'Bài tiếp theo';
}

/** The stages, with a mark where the learner stands. */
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
