import { popupNotificationV2Ref } from '#/components/overlay-refs';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { trackingScreen } from '#/services/tracking';
import { store } from '#/store/store';
import { localDay } from '#/utils/times';

import { lastDateShowPopupNoti } from './store/actions';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupNotificationV2Ref: {
      onShow: (title: string, description: string, onDone?: () => void) => void;
    };
  }
}

/** Asks for notifications. The day counts as one on which the learner was asked. */
export function handleShowPopupNotificationV2(
  title: string,
  description: string,
  onDone?: () => void,
) {
  popupNotificationV2Ref.current?.onShow(title, description, onDone);
  store.dispatch(lastDateShowPopupNoti({ data: { lastDateShowPopupNoti: localDay() } }));
  trackingScreen(SCREEN_TRACKING.POPUP_NOTIFICATION);
}

/** Prompts come daily at first; after these many, only when the last one is days ago. */
const DAILY_PROMPTS = 4;
const REST_DAYS = 3;

/** Whether it is time to ask for notifications again. */
export function isShowPermissionNoti() {
  const { lastDateShowPopupNoti: last, countShowPermissionNoti: count } = store.getState().user;
  if (!last) return true;
  const [day = 0, month = 0, year = 0] = last.split('-').map(Number);
  const daysSince = (Date.now() - new Date(year, month - 1, day).getTime()) / 86_400_000;
  return (last !== localDay() && count < DAILY_PROMPTS) || Math.floor(daysSince) > REST_DAYS;
}
