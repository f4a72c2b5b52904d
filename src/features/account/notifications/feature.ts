import type { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { NotificationService } from './NotificationService';
import { notiReducer } from './store/slice';

declare module '#/services/navigation' {
  interface RouteParams {
    /** Opens the notices if `initTab` is set. Otherwise the news usually comes first. */
    [SCREEN_NAME.NOTIFICATION_HOME_SCREEN]: { initTab: 'NOTI' } | undefined;
  }
}

export const notifications: Feature = {
  slices: { noti: notiReducer },
  overlays: [NotificationService],
  popups: () => import('./Popups'),
};
