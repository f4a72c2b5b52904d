import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { closeTalkOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { useLeaveOnce } from '#/hooks/leave-once';

import type { VideoSummaryParams } from '../route-params';

/**
 * Closes a talk's summary. If the learner has put the talk's plan together themselves, leads back to that
 * plan, because going home would lose it. Otherwise leads home, where plans that fit their energy are
 * offered again.
 */
export function useClose(talk: VideoSummaryParams) {
  const { fromLearningChoice } = talk;
  const goHome = useLearnHome();
  return useLeaveOnce(() => (isOfPlan({ fromLearningChoice }) ? closeTalkOfPlan(talk) : goHome()));
}
