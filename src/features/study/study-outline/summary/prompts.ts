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

/** Milliseconds in which the learner reads the praise before being asked for some. */
const BEFORE_RATING = 1000;

/** Starts what the server wants asked after this lesson. The summary waits behind the ratings. */
export function startPrompts(
  { popup, survey_screen, situation_lesson }: LessonLearnSummary,
  setWaiting: (isWaiting: boolean) => void,
) {
  void offerReminders();
  // The question is the app's, not the summary's: it also reaches a learner who has hurried on.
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

/** For a device that may show notifications, but has no address for them. */
export async function offerReminders() {
  const isStillHere = markFront();
  const permission = await readNotificationPermission().catch(() => undefined);
  if (permission !== 'granted' || GlobalVariable.fcmToken) return;
  takeTurn(() => popupNotification.current?.onShow(), isStillHere);
}
