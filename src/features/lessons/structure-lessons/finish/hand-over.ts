import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { navigate } from '#/services/navigation';

import type { FinishLearnStructParams } from '../route-params';

/**
 * Leads from a finished structure lesson into the return flow (which sums up the learner's day), to the
 * points screen, or home. Learners with plans get the return flow, too. After lessons of words or phrases,
 * they go straight home. The difference is intended.
 */
export function useHandOver({ turnPlay, level_id }: Partial<FinishLearnStructParams>) {
  const goHome = useLearnHome();
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const { isLearningEnergy, isLearningChoiceFlow } = useFlows();

  const handOver = useLeaveOnce(() => {
    if (isRetentionFlow()) goToRetentionFlow(goHome);
    else if (!GlobalVariable.accessToken || isLearningEnergy || isLearningChoiceFlow) goHome();
    else {
      navigate(SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN, {
        id: turnPlay,
        // The server scores structures like words.
        typeLearn: 'HOC_TU',
        lessonId: level_id,
        handleNext: goHome,
      });
    }
  });

  return { handOver, isWaiting: isFindingFlow };
}
