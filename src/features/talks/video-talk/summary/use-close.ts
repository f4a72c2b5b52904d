import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { closeTalkOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { useLeaveOnce } from '#/hooks/leave-once';

import type { VideoSummaryParams } from '../route-params';

/**
 * Closes a talk's summary. It leads back to a plan of the learner's own, which going home would end. Plans
 * of the other kind are offered again at home.
 */
export function useClose(talk: VideoSummaryParams) {
  const { fromLearningChoice } = talk;
  const goHome = useLearnHome();
  return useLeaveOnce(() => (isOfPlan({ fromLearningChoice }) ? closeTalkOfPlan(talk) : goHome()));
}
