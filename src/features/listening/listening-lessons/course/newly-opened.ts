import type { ListeningStage } from '../records';

/**
 * The index of the stage that the learner's progress has unlocked last. Undefined if no stage is done, or if
 * the last one is.
 */
export function newlyOpened(stages: ListeningStage[]) {
  const lastDone = stages.findLastIndex(({ is_done }) => is_done);
  return lastDone >= 0 && lastDone < stages.length - 1 ? lastDone + 1 : undefined;
}
