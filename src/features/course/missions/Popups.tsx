import { PopupCompleteMission } from './components/PopupCompleteMission';

export default function Popups() {
  return (
    <>
      <PopupCompleteMission />
    </>
  );
}
