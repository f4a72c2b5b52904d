import { PopupNotification } from './components/PopupNotification';
import { PopupNotifiPermissionV2 } from './components/PopupNotifiPermissionV2';

export default function Popups() {
  return (
    <>
      <PopupNotification />
      <PopupNotifiPermissionV2 />
    </>
  );
}
