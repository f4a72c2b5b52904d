import { useRef } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { useGoRetentionFlow } from '#/features/course/retention/hand-over';
import { useLeaveOnce } from '#/hooks/leave-once';
import { navigate, replace } from '#/services/navigation';

import type { ResultParams } from '../situations';
import { currentFlows } from '../ways/flows';
import { openLearningChoice } from '../ways/homes';
import { noteAction } from '../ways/note-action';
import type { ConversationSummary } from './requests';
import { goHome, wayOnOf } from './way-on';

const SURVEY = 'QUIBO_LUCKY_NUMBER_TOPIC_SURVEY';

/** The way on from a result, by way of the survey that the server wants asked. */
export function useWayOn(talk: Partial<ResultParams>, { popup }: ConversationSummary) {
  const { isRetentionFlow, goToRetentionFlow, isFindingFlow } = useGoRetentionFlow();
  const hasShownPopup = useRef(false);

  const ways = {
    'learning by choice': openLearningChoice,
    'finished plan': () => replace(SCREEN_NAME.FINISH_PLAN_SCREEN),
    'return flow'() {
      goToRetentionFlow(() => goHome(talk));
      noteAction('click_continue_flow_retention');
    },
    home: () => goHome(talk),
  };
  const goOn = () => ways[wayOnOf(talk, currentFlows())]();

  const leave = useLeaveOnce(() => {
    if (!popup || hasShownPopup.current) return goOn();
    hasShownPopup.current = true;

    const link = popup.data?.survey_url;
    if (popup.type === SURVEY && link) {
      navigate(SCREEN_NAME.SURVEY_LEARN_SCREEN, { link, onBack: goOn });
    } else goOn();
    if (popup.type) savePopup(popup.type).catch(() => {});
  });

  return {
    leave,
    isWaiting: isFindingFlow,
    /** More follows than the way home. */
    hasMore: isRetentionFlow() || !!talk.fromLearningPlan || !!talk.fromLearningChoice,
  };
}
