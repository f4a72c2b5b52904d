import { SCREEN_NAME } from '#/constants/route-names';
import { goToRetentionFlow } from '#/features/course/retention/hand-over';
import { currentFlows, type Flows } from '#/features/course/learn-feed/flows';
import { getPreviousRoute, goBack, openLearnHome, replace } from '#/services/navigation';

import type { PracticeConversation } from '../requests';
import type { PracticeGptParams } from '../route-params';

/**
 * Everything that the next screens need from a review. When the summary opens, the talk's screen may be
 * gone, because the learner's points can be shown in between.
 */
export interface EndedReview {
  origin: Pick<PracticeGptParams, 'topic_id' | 'dataPractice'>;
  /** Empty until the talk has opened. */
  conversation: PracticeConversation;
  /** Whether the learner has stopped the talk before its end. */
  isActive: boolean;
  /** Whether the learner has said something that was understood. */
  hasAnswered: boolean;
}

type Way = 'back' | 'summary' | 'return flow' | 'points';

/** Decides what follows a review. */
export function wayOf(
  { conversation, isActive, hasAnswered }: Omit<EndedReview, 'origin'>,
  { isLearningEnergy, isLearningChoiceFlow, isRetentionFlow }: Flows,
): Way {
  if (!conversation.conversation_id) return 'back';
  if (isLearningEnergy || isLearningChoiceFlow) return 'summary';
  if (isRetentionFlow) return 'return flow';
  if (isActive) return 'summary';
  return hasAnswered ? 'points' : 'back';
}

export function leaveReview(review: EndedReview, toReturnFlow = goToRetentionFlow) {
  const { origin, conversation, isActive } = review;
  const { conversation_id, leaderboard_activity } = conversation;
  const openSummary = () =>
    replace(SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN, {
      conversation_id,
      is_active_ending: isActive,
      topic_id: origin.topic_id,
      data: { ...conversation, dataPractice: origin.dataPractice },
    });

  switch (wayOf(review, currentFlows())) {
    case 'back':
      return getPreviousRoute() ? goBack() : openLearnHome();
    case 'summary':
      return openSummary();
    case 'return flow':
      return toReturnFlow(openSummary);
    case 'points':
      return replace(SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN, {
        conversation_id,
        typeLearn: leaderboard_activity,
        is_practice: true,
        handleNext: openSummary,
      });
  }
}
