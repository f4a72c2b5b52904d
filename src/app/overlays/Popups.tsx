import { ModalApp } from '#/components/modals/ModalApp';
import { PopupExit } from '#/components/modals/PopupExit';
import { modalAppRef, popupExitRef } from '#/components/overlay-refs';
import { MicPermissionAlert } from '#/media/microphone/MicPermissionAlert';
import { PopupMotivation } from '#/media/speech/PopupMotivation';

export default function Popups() {
  return (
    <>
      <ModalApp ref={modalAppRef} />
      <PopupExit ref={popupExitRef} />
      <MicPermissionAlert />
      <PopupMotivation />
    </>
  );
}
