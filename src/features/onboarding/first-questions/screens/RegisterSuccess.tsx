import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { screen } from '#/components/screen';
import { SuccessScreen } from '#/components/success/SuccessScreen';
import { SCREEN_NAME } from '#/constants/route-names';
import { ADJUST_EVENT, DD_RUM_SERVICE } from '#/constants/tracking';
import { getListTopics } from '#/features/account/notifications/requests';
import { openLearnHomeAfter, openOnboarding } from '#/features/account/way-in/enter-app';
import { getLevelAction } from '#/features/account/way-in/requests';
import { useBlockBack } from '#/hooks/back-press';
import { sendAttributionEvent } from '#/services/attribution';
import { monitoring } from '#/services/monitoring';
import { openLearnHome, type ParamsOf } from '#/services/navigation';
import {
  newEventLog,
  trackingScreen,
  trackingUserEngagement,
  trackPress,
} from '#/services/tracking';
import { useRequest } from '#/store/use-request';

import { useFirstLesson } from '../first-lesson';

const SCREEN = 'Sign_in_success';
const START_LEARNING = 'vao_hoc_ngay';
const service = DD_RUM_SERVICE.AUTH;

/**
 * Returns the button's action, and whether it is loading. The action opens the onboarding if the learner
 * hasn't finished it. Otherwise it opens the first lesson, or the Learn home if their experiment group has
 * no such lesson.
 */
function useWayOn() {
  const dispatch = useDispatch();
  const [requestLevel, isFindingLevel] = useRequest(getLevelAction);
  const [openFirstLesson, isFindingLesson] = useFirstLesson();

  const goOn = () => {
    dispatch(getListTopics({ data: {} }));
    requestLevel({
      data: {},
      onSuccess: (level) => {
        monitoring.stopAction(START_LEARNING, { service });
        if (!level?.is_completed_on_board) openOnboarding(level);
        else if (level.communicate_onboard_ab_type === 'A') openLearnHome();
        else openFirstLesson();
      },
      onFail: (failure) => {
        monitoring.stopAction(START_LEARNING, { service });
        openLearnHomeAfter(failure);
        monitoring.addError(`${SCREEN_NAME.REGISTER_SCREEN}_login_fail`, {
          source: 'custom',
          detail: 'login_fail',
          service,
        });
      },
    });
  };

  return [goOn, isFindingLevel || isFindingLesson] as const;
}

/** Welcomes a learner who has just made an account. */
function RegisterSuccess({ customData }: Partial<ParamsOf<'REGISTER_SUCCESS_SCREEN'>>) {
  const [goOn, isBusy] = useWayOn();
  const openedAt = useRef(0);

  useEffect(() => {
    openedAt.current = Date.now();
    sendAttributionEvent(ADJUST_EVENT.REGISTER_SUCCESS);
    newEventLog('sign_up');
    trackingScreen(SCREEN);
  }, []);
  // Going back would open the registration form of an account that already exists.
  useBlockBack();

  const onPressLogin = () => {
    trackPress(SCREEN, 'sign_in');
    monitoring.startAction(START_LEARNING, { service });
    trackingUserEngagement({ engagement_time_msec_success: Date.now() - openedAt.current });
    goOn();
  };

  return (
    <SuccessScreen
      title="Đăng ký thành công!"
      description={customData?.description}
      wayOn="Vào học ngay"
      isBusy={isBusy}
      onPress={onPressLogin}
    />
  );
}

export default screen(SCREEN_NAME.REGISTER_SUCCESS_SCREEN, RegisterSuccess);
