import type { RouteName } from '#/constants/route-names';
import {
  handleShowPopupNotificationV2,
  isShowPermissionNoti,
} from '#/features/account/accounts/notification-prompt';
import { updateScreensNotification } from '#/features/account/accounts/store/actions';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { store } from '#/store/store';

/**
 * Whether it is a screen's turn to ask for notifications. Once it has asked, it must wait until all other
 * screens have asked, too.
 */
export const isTurnToAsk = (hasAsked: Partial<Record<RouteName, boolean>>, screen: RouteName) =>
  hasAsked[screen] !== true || !Object.values(hasAsked).includes(false);

/**
 * Whether a screen may ask for notifications now. False if they are already allowed, or if the phone can't
 * say whether they are.
 */
export const mayAskForNotifications = async (screen: RouteName) =>
  isShowPermissionNoti() &&
  isTurnToAsk(store.getState().user.screensNotification, screen) &&
  (await readNotificationPermission().then(
    (status) => status !== 'granted',
    () => false,
  ));

/** Asks for notifications in a popup, with these texts. `onDone` is called when the learner has answered. */
export function askForNotifications(
  screen: RouteName,
  title: string,
  description: string,
  onDone?: () => void,
) {
  store.dispatch(updateScreensNotification({ data: { [screen]: true } }));
  handleShowPopupNotificationV2(title, description, onDone);
}
