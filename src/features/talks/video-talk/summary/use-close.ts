import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { closeTalkOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { useLeaveOnce } from '#/hooks/leave-once';

import type { VideoSummaryParams } from '../route-params';

/**
 * Closes the summary of a talk. If the talk belongs to the learner's own plan, leads back to that plan,
 * because going home would lose it. Otherwise leads home, where plans that fit the learner's energy are
 * offered again.
 */
export function useClose(talk: VideoSummaryParams) {
  const { fromLearningChoice } = talk;
  const goHome = useLearnHome();
  return useLeaveOnce(() => (isOfPlan({ fromLearningChoice }) ? closeTalkOfPlan(talk) : goHome()));
}
