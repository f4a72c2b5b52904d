import { GlobalButton } from '../buttons/GlobalButton';
import { popupExitRef } from '../overlay-refs';

export default function PopupExitDemo() {
  return (
    <GlobalButton isLinear text="Thoát màn hình" onPress={() => popupExitRef.current?.onShow()} />
  );
}
