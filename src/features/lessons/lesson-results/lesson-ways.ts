import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import type { Id } from '#/utils/id';

/** The attempt at a lesson. */
interface Played {
  turnPlay?: number;
  lessonId?: Id;
}

/**
 * What may come between a lesson that is over and the screen that it leads back to. `typeLearn` is the
 * code under which the league scores it.
 */
export function useLessonWays({ turnPlay, lessonId }: Played, typeLearn: string) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const { isLearningEnergy, isLearningChoiceFlow } = useFlows();

  return {
    /** To be asked at the press: the learner may have signed in meanwhile. */
    moment: () => ({
      isSignedIn: !!GlobalVariable.accessToken,
      isRetentionFlow: isRetentionFlow(),
      isLearningChoiceFlow,
      isLearningEnergy,
    }),
    toPoints: (handleNext: () => void) =>
      replace(SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN, {
        id: turnPlay,
        lessonId,
        typeLearn,
        handleNext,
      }),
    toReturnFlow: (onNext: () => void) => goToRetentionFlow(onNext),
    isFindingFlow,
  };
}
