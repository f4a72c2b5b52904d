import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import type { Id } from '#/utils/id';

/** The lesson that has just ended. */
interface Played {
  turnPlay?: number;
  lessonId?: Id;
}

/**
 * Leads to the screens that may follow a finished lesson: the points screen, and the return flow, which sums
 * up the learner's day. `typeLearn` is the code by which the league scores the lesson.
 */
export function useLessonWays({ turnPlay, lessonId }: Played, typeLearn: string) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const { isLearningEnergy, isLearningChoiceFlow } = useFlows();

  return {
    /**
     * The facts that decide which screen comes next. Call this when the learner presses the way on, because
     * they may have signed in since the last render.
     */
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
