import type { Dispatch } from '@reduxjs/toolkit';
import { useStore } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import type { LevelMission } from '#/features/account/way-in/levels';
import type { Road } from '#/features/course/learn-feed/roads';
import { getQuestionsIPAFromLearnFeed } from '#/features/sounds/pronunciation/requests';
import { updateIPASelected } from '#/features/sounds/pronunciation/selected-lesson';
import { requestDataFromLearnFeed } from '#/features/study/study-lessons/requests';
import { GlobalVariable } from '#/services/global-variable';
import type { Failure } from '#/services/http/types';
import { navigate } from '#/services/navigation';
import type { RootState } from '#/store/state';
import { useOpening } from '#/store/use-opening';
import { checkErrorCode, MESSAGE_CODES } from '#/utils/reply';

import { getCertificate } from '../requests';
import type { Destination, Step } from './steps';

export const sayTryAgain = () => showError({ title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });

/**
 * Shows an error toast with the server's reason or, if there is none, with the text for the failure's
 * status.
 */
function sayReason(failure: Failure) {
  const text = String(checkErrorCode(failure).message ?? '');
  // If a status has no text, `checkErrorCode` returns the bare number, which is no reason. Neither is
  // "SUCCESS", which it returns if a refusal comes with the status 200.
  const isReason = /\D/.test(text) && text !== MESSAGE_CODES.CODE_200;
  showError({ title: failure.message || (isReason ? text : 'Đã có lỗi xảy ra') });
}

/** Opens a screen. If it is a pronunciation lesson, also stores which lesson was selected. */
export function openScreen(destination: Destination, dispatch: Dispatch) {
  if (destination.route === SCREEN_NAME.LEARN_IPA_SCREEN) {
    dispatch(updateIPASelected({ info: destination.params.infoLession ?? {} }));
  }
  const open: (route: RouteName, params?: object) => void = navigate;
  open(destination.route, destination.params);
}

/** The step of the mission that was pressed last, on either road. */
let lastStep: object | undefined;

/**
 * Returns `takeStep`, which opens a mission's screen, if necessary after a request. The reply is ignored if
 * the learner has left the screen by then, or has pressed another mission or level.
 */
export function useStep(road: Road) {
  const store = useStore<RootState>();
  const [askContent] = useOpening(getQuestionsIPAFromLearnFeed);
  const [askLesson] = useOpening(requestDataFromLearnFeed);
  const [askSituation, isLoadingSituation] = useOpening(requestDataFromLearnFeed);
  const [askReview, isLoadingReview] = useOpening(road.actions.getDataCompleteStageAction);
  const [askCertificate, isLoadingCertificate] = useOpening(getCertificate);

  function takeStep(
    step: Step,
    { level_mission_user_id }: LevelMission,
    open: (destination: Destination) => void,
  ) {
    lastStep = step;
    if (!('request' in step)) {
      open(step);
      return;
    }
    const place = () => store.getState()[road.slice];
    const { selectedLevelId, selectedStageId } = place();
    const ifWanted =
      <Answer>(take: (answer: Answer) => void) =>
      (answer: Answer) => {
        if (lastStep === step && place().selectedLevelId === selectedLevelId) take(answer);
      };
    const data = { level_mission_user_id };
    const leadOn = <Answer>(
      lead: (answer: Answer) => Destination,
      onFail: (failure: Failure) => void,
    ) => ({
      onSuccess: ifWanted((answer: Answer) => open(lead(answer))),
      onFail: ifWanted(onFail),
    });

    switch (step.request) {
      case 'content':
        askContent({ data, ...leadOn(step.lead, sayTryAgain) });
        break;
      case 'lesson':
        askLesson({ data, ...leadOn(step.lead, sayTryAgain) });
        break;
      case 'situation':
        askSituation({ data, ...leadOn(step.lead, sayTryAgain) });
        break;
      case 'stageReview':
        askReview({
          data: { stage_id: selectedStageId, device_id: GlobalVariable.deviceId },
          ...leadOn(step.lead, sayReason),
        });
        break;
      case 'certificate':
        askCertificate({
          data: { level_id: selectedLevelId, mission_id: level_mission_user_id },
          ...leadOn(step.lead, sayTryAgain),
        });
        break;
    }
  }

  // The requests for the content of a lesson are left out. They are so fast that a spinner would only
  // flicker.
  const isBusy = isLoadingSituation || isLoadingReview || isLoadingCertificate;
  return { takeStep, isBusy };
}
