import { SCREEN_NAME } from '#/constants/route-names';
import { useFlows } from '#/features/course/learn-feed/flows';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import type { Id } from '#/utils/id';

/** The run that has just ended. */
interface Played {
  turnPlay?: number;
  lessonId?: Id;
}

/**
 * The screens that may come between a finished lesson and the screen that it leads back to. `typeLearn` is
 * the lesson's type in the scoring of the league.
 */
export function useLessonWays({ turnPlay, lessonId }: Played, typeLearn: string) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const { isLearningEnergy, isLearningChoiceFlow } = useFlows();

  return {
    /**
     * What decides the way on. Call it on the press, because the learner may have signed in since the last
     * render.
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
