import { PopupCantLearn } from './topics/PopupCantLearn';
import { PopupLook } from './topics/PopupLook';

export default function Popups() {
  return (
    <>
      <PopupCantLearn />
      <PopupLook />
    </>
  );
}
