import type { ListeningStage } from '../records';

/** The place of the stage that the learner's progress has opened last; absent before and after. */
export function newlyOpened(stages: ListeningStage[]) {
  const lastDone = stages.findLastIndex(({ is_done }) => is_done);
  return lastDone >= 0 && lastDone < stages.length - 1 ? lastDone + 1 : undefined;
}
