import { useImperativeHandle, useRef, useState } from 'react';

import { popupNotificationV2Ref } from '#/components/overlay-refs';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { HeaderPicture } from '#/features/account/accounts/components/HeaderPicture';
import { InvitationText } from '#/features/account/accounts/components/InvitationText';
import { trackingScreen, trackPress } from '#/services/tracking';

import { Pictures } from '../pictures';
import { _registerNotify } from '../register';

const SCREEN = 'pu_noti_learnfeed';

interface Content {
  title: string;
  description: string;
  /** Called once, when the learner has decided. */
  onDone?: () => void;
}

/** Asks the learner to turn on notifications. The caller's texts say why. @public */
export function PopupNotifiPermissionV2() {
  const popup = useRef<GlobalPopupHandle>(null);
  const [content, setContent] = useState<Content>({ title: '', description: '' });

  useImperativeHandle(popupNotificationV2Ref, () => ({
    onShow(title, description, onDone) {
      setContent({ title, description, onDone });
      popup.current?.onShow();
      trackingScreen(SCREEN);
    },
  }));

  async function turnOn() {
    trackPress(SCREEN, 'pu_bat_noti');
    if (await _registerNotify()) trackPress(SCREEN, 'pu_noti_done');
    content.onDone?.();
  }

  function refuse() {
    content.onDone?.();
    trackPress(SCREEN, 'pu_noti_later');
  }

  return (
    <GlobalPopup
      ref={popup}
      renderHeader={<HeaderPicture source={Pictures.img_header_notification} height={170} />}
      renderContainer={<InvitationText title={content.title} description={content.description} />}
      titleBtnOK="Bật thông báo"
      callBackOnPressOK={() => void turnOn()}
      onClose={refuse}
    />
  );
}
