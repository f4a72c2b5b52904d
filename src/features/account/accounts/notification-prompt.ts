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

/** Asks the learner to allow notifications, and notes that they were asked today. */
export function handleShowPopupNotificationV2(
  title: string,
  description: string,
  onDone?: () => void,
) {
  popupNotificationV2Ref.current?.onShow(title, description, onDone);
  store.dispatch(lastDateShowPopupNoti({ data: { lastDateShowPopupNoti: localDay() } }));
  trackingScreen(SCREEN_TRACKING.POPUP_NOTIFICATION);
}

/**
 * The learner can be asked daily until they have been asked this many times. After that, more than
 * `REST_DAYS` days must pass each time.
 */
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
