/*
 * Opens the notification window, stores the local day on which that was done, and reports the
 * window to tracking.
 */
import { popupNotificationV2Ref } from '#/components/overlay-refs';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { trackingScreen } from '#/services/tracking';
import { store } from '#/store/store';
import { localDay } from '#/utils/times';

import { lastDateShowPopupNoti } from './store/actions';

/**
 * Merges the type of this window's handle into the shared interface, so that the call of `onShow`
 * below is checked against these three parameters.
 */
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
