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

/** The action of a result's main button. If the server has sent a survey, that opens first. */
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
    // The satisfaction survey leads home at its end, so a talk that belongs to a plan skips it.
    if (hasExitQuestion() && talk.isFromLearnfeed && !isOfPlan && hasFeedbackPages) {
      return replace(MODAL_NAME.SATISFACTION_SURVEY_V2_SCREEN, { lessonId: talk.lessonId });
    }
    if (!popup || hasShownPopup.current) return goOn();
    hasShownPopup.current = true;
    if (popup.type) savePopup(popup.type).catch(() => {});

    const link = popup.type === SURVEY ? popup.data?.survey_url : undefined;
    const isInvited = inviteToSurvey({
      link,
      // Returns to the result before going on. If going on fails, the learner can try again from there.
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
    /** Whether the button leads to something other than home. */
    hasMore: isRetentionFlow() || !!talk.fromLearningPlan || !!talk.fromLearningChoice,
  };
}
