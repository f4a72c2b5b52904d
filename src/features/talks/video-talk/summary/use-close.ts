import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { closeTalkOfPlan } from '#/features/course/learning-plans/hand-over';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';
import { useLeaveOnce } from '#/hooks/leave-once';

import type { VideoSummaryParams } from '../route-params';

/** The way out of a talk's summary. Home closes a plan of the learner's own for good; others are offered again. */
export function useClose(talk: VideoSummaryParams) {
  const { fromLearningChoice } = talk;
  const goHome = useLearnHome();
  return useLeaveOnce(() => (isOfPlan({ fromLearningChoice }) ? closeTalkOfPlan(talk) : goHome()));
}
