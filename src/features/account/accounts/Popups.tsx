import { PopupLogin } from './components/PopupLogin';
import { PopupNoAccount } from './components/PopupNoAccount';
import { PopupRegister } from './components/PopupRegister';

export default function Popups() {
  return (
    <>
      <PopupLogin />
      <PopupNoAccount />
      <PopupRegister />
    </>
  );
}
