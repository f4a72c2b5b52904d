import type { RouteName } from '#/constants/route-names';
import {
  handleShowPopupNotificationV2,
  isShowPermissionNoti,
} from '#/features/account/accounts/notification-prompt';
import { updateScreensNotification } from '#/features/account/accounts/store/actions';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { store } from '#/store/store';

/** The screens that ask for notifications take turns: none asks again before all have asked. */
export const isTurnToAsk = (hasAsked: Partial<Record<RouteName, boolean>>, screen: RouteName) =>
  hasAsked[screen] !== true || !Object.values(hasAsked).includes(false);

/** Whether a screen may ask now. A phone that won't tell is not asked: the learner must get on. */
export const mayAskForNotifications = async (screen: RouteName) =>
  isShowPermissionNoti() &&
  isTurnToAsk(store.getState().user.screensNotification, screen) &&
  (await readNotificationPermission().then(
    (status) => status !== 'granted',
    () => false,
  ));

/** The popup says why. `onDone` runs once the learner has answered. */
export function askForNotifications(
  screen: RouteName,
  title: string,
  description: string,
  onDone?: () => void,
) {
  store.dispatch(updateScreensNotification({ data: { [screen]: true } }));
  handleShowPopupNotificationV2(title, description, onDone);
}
