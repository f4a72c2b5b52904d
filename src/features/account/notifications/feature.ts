import type { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { NotificationService } from './NotificationService';
import { notiReducer } from './store/slice';

declare module '#/services/navigation' {
  interface RouteParams {
    /**
     * With `initTab`, the tab with the notices opens first. Otherwise the server decides, and usually
     * chooses the news.
     */
    [SCREEN_NAME.NOTIFICATION_HOME_SCREEN]: { initTab: 'NOTI' } | undefined;
  }
}

export const notifications: Feature = {
  slices: { noti: notiReducer },
  overlays: [NotificationService],
  popups: () => import('./Popups'),
};
