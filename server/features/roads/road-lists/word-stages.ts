import type { StageListResponse } from '../../../../src/features/course/learn-feed/store/road';
import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { currentLevel, doneParts } from '../../../core/progress';
import { sum } from '../../../core/sum';
import { stages, type Stage } from '../../../course/levels';

/** How much of the stage is done, in percent. */
function doneShare(learner: Learner, { levels }: Stage) {
  const missions = levels.flatMap((level) => level.missions);
  const done = sum(missions.map((mission) => doneParts(learner, mission)));
  return Math.round((done / sum(missions.map(({ parts }) => parts))) * 100);
}

/** The vocabulary road in the format of the list of stages. */
export function wordStageList({ learner }: Call): StageListResponse {
  const { stageId } = currentLevel(learner);
  const place = stages.findIndex(({ id }) => id === stageId);
  return {
    branch_type: 'TU_VUNG',
    branch_name: 'Lộ trình nền tảng',
    stages: stages.map((stage, index) => ({
      id: stage.id,
      name: stage.name,
      description: stage.description,
      stage_instruction: stage.description,
      content: stage.levels.filter(({ words }) => words).map(({ name }) => name),
      stage_order: index + 1,
      stage_progress: doneShare(learner, stage),
      is_lock: index > place,
    })),
    current_stage_id: stageId,
    current_stage_index: place,
  };
}
