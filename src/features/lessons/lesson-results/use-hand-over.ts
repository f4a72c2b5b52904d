import { useDispatch } from 'react-redux';

import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import {
  askForNotifications,
  mayAskForNotifications,
} from '#/features/account/notifications/turns';
import { useFlows } from '#/features/course/learn-feed/flows';
import { useLearnHome } from '#/features/course/learn-feed/learn-home';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { useLeaveOnce } from '#/hooks/leave-once';
import { pauseAudio } from '#/media/global-audio';
import { GlobalVariable } from '#/services/global-variable';
import { markFront } from '#/services/in-front';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';

import { handOverOf, type HandOver } from './logic/hand-over';
import type { FinishLearningParams } from './route-params';

const ASKING = SCREEN_NAME.FINISH_LEARNING_SCREEN;

/** The finish screen's way on. It may first ask the learner to allow notifications. */
export function useHandOver(lesson: FinishLearningParams) {
  const dispatch = useDispatch();
  const goHome = useLearnHome();
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const { isLearningEnergy, isLearningChoiceFlow } = useFlows();

  const ways: Record<HandOver, () => void> = {
    reward() {
      navigate(SCREEN_NAME.CREATE_ROUTE_SCREEN, { data: lesson.data });
      trackPress(SCREEN_TRACKING.FINISH_LEARNING, 'onboarding_hoan_thanh_hoc_tu');
    },
    points: () =>
      navigate(SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN, {
        id: lesson.turnPlay,
        lessonId: lesson.levelId,
        typeLearn: lesson.isPractice ? 'ON_TU' : 'HOC_TU',
        ...lesson,
        handleNext: goHome,
      }),
    'return flow': () => goToRetentionFlow(goHome),
    home: goHome,
  };

  const handOver = useLeaveOnce(async () => {
    dispatch(reloadRoad());
    pauseAudio();
    const isStillHere = markFront();
    const isSignedIn = Boolean(GlobalVariable.accessToken);
    const next = handOverOf({
      hasReward: Boolean(lesson.data),
      hasOwnPlan: isLearningEnergy || isLearningChoiceFlow,
      isSignedIn,
      isRetentionFlow: isRetentionFlow(),
    });
    const goOn = () => {
      if (isStillHere()) ways[next]();
    };

    const mayAsk = next !== 'reward' && isSignedIn;
    if (mayAsk && (await mayAskForNotifications(ASKING)) && isStillHere()) {
      askForNotifications(
        ASKING,
        'Lo lắng vì quên mất những từ vựng mới học?',
        'Chúng mình sẽ gửi thông báo khi bạn có từ vựng cần ôn tập',
        goOn,
      );
    } else {
      goOn();
    }
  });

  return { handOver, isWaiting: isFindingFlow };
}
