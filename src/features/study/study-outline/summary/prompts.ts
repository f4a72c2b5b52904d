import { popupNotification } from '#/components/overlay-refs';
import { takeTurn } from '#/components/windows/turns';
import { MODAL_NAME } from '#/constants/route-names';
import { inviteToSurvey } from '#/features/feedback/reports-and-surveys/hosted-form/invitation';
import { handleRatingApp } from '#/features/feedback/ratings/prompt';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { GlobalVariable } from '#/services/global-variable';
import { markFront } from '#/services/in-front';
import { navigate } from '#/services/navigation';

import type { LessonLearnSummary } from '../records';

/** The learner can read the summary for this many milliseconds before they are asked to rate the app. */
const BEFORE_RATING = 1000;

/**
 * Opens the prompts that are due after a lesson, such as a survey. `setWaiting(true)` hides the summary
 * while the learner sees other people's ratings of the app.
 */
export function startPrompts(
  { popup, survey_screen, situation_lesson }: LessonLearnSummary,
  setWaiting: (isWaiting: boolean) => void,
) {
  void offerReminders();
  // The rating is about the app, not the lesson, so the learner is asked for it even if they have left the
  // summary by then.
  if (popup?.type === 'RATE_APP') setTimeout(handleRatingApp, BEFORE_RATING, markFront());
  if (popup?.type === 'ONBOARD_OPTIMIZATION_RATTING_APP' && popup.data) {
    setWaiting(true);
    navigate(MODAL_NAME.RATING_MARQUEE_SCREEN, {
      data: popup.data,
      onBack: () => setWaiting(false),
    });
  }
  inviteToSurvey({
    title: situation_lesson?.title,
    description: survey_screen?.description,
    link: survey_screen?.survey_url,
  });
}

/** Offers reminders to a learner who has allowed notifications, but whose device has no push token yet. */
export async function offerReminders() {
  const isStillHere = markFront();
  const permission = await readNotificationPermission().catch(() => undefined);
  if (permission !== 'granted' || GlobalVariable.fcmToken) return;
  takeTurn(() => popupNotification.current?.onShow(), isStillHere);
}
