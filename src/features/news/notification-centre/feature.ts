import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The notification centre, with the news and notices to the learner. */
export const notificationCentre: Feature = {
  screens: {
    [SCREEN_NAME.NOTIFICATION_HOME_SCREEN]: () => import('./centre/NotificationHomeScreen'),
    [SCREEN_NAME.NOTIFICATION_FROM_KIVO_PRO_SCREEN]: () => import('./notices/Notification'),
  },
};
