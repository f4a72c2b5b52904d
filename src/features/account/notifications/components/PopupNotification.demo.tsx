import { GlobalButton } from '#/components/buttons/GlobalButton';
import { popupNotification } from '#/components/overlay-refs';

export default function PopupNotificationDemo() {
  return <GlobalButton isLinear text="Mở" onPress={() => popupNotification.current?.onShow()} />;
}
