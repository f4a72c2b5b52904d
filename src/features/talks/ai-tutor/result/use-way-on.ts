import { useRef } from 'react';

import { MODAL_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { hasExitQuestion, leaveTalkOfPlan } from '#/features/course/learning-plans/hand-over';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { inviteToSurvey } from '#/features/feedback/reports-and-surveys/hosted-form/invitation';
import { useLeaveOnce } from '#/hooks/leave-once';
import { goBack, replace } from '#/services/navigation';
import { useSelector } from '#/store/selectors';

import type { ResultParams } from '../situations';
import { currentFlows } from '#/features/course/learn-feed/flows';
import { noteAction } from '../ways/note-action';
import type { ConversationSummary } from './requests';
import { goHome, wayOnOf } from './way-on';

const SURVEY = 'QUIBO_LUCKY_NUMBER_TOPIC_SURVEY';

/** The way on from a result, by way of the survey that the server wants asked. */
export function useWayOn(talk: Partial<ResultParams>, { popup }: ConversationSummary) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const hasFeedbackPages = useSelector(({ gym }) => Object.keys(gym.feedback_data).length > 0);
  const hasShownPopup = useRef(false);

  const ways = {
    plan: () => leaveTalkOfPlan(talk),
    'return flow'() {
      goToRetentionFlow(() => goHome(talk));
      noteAction('click_continue_flow_retention');
    },
    home: () => goHome(talk),
  };
  const goOn = () => ways[wayOnOf(talk, currentFlows())]();

  const leave = useLeaveOnce(() => {
    const isOfPlan = !!talk.fromLearningPlan || !!talk.fromLearningChoice;
    // The survey ends at home, so a plan's talk goes without.
    if (hasExitQuestion() && talk.isFromLearnfeed && !isOfPlan && hasFeedbackPages) {
      return replace(MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN, { lessonId: talk.lessonId });
    }
    if (!popup || hasShownPopup.current) return goOn();
    hasShownPopup.current = true;
    if (popup.type) savePopup(popup.type).catch(() => {});

    const link = popup.type === SURVEY ? popup.data?.survey_url : undefined;
    const isInvited = inviteToSurvey({
      link,
      // From the result: some ways on can fail, and only there can they be tried again.
      onBack() {
        goBack();
        void goOn();
      },
    });
    return isInvited || goOn();
  });

  return {
    leave,
    isWaiting: isFindingFlow,
    /** More follows than the way home. */
    hasMore: isRetentionFlow() || !!talk.fromLearningPlan || !!talk.fromLearningChoice,
  };
}
