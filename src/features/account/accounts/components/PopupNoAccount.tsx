import { useImperativeHandle, useRef } from 'react';

import { popupNoAccountRef } from '#/components/overlay-refs';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { TYPE_REGISTER } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

import { Pictures } from '../pictures';
import { HeaderPicture } from './HeaderPicture';
import { InvitationText } from './InvitationText';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupNoAccountRef: { onShow: () => void };
  }
}

/** Tells a guest that they need an account for the next mission. */
export function PopupNoAccount() {
  const popup = useRef<GlobalPopupHandle>(null);
  useImperativeHandle(popupNoAccountRef, () => ({ onShow: () => popup.current?.onShow() }));

  return (
    <GlobalPopup
      ref={popup}
      renderHeader={<HeaderPicture source={Pictures.img_header_register} height={170} />}
      renderContainer={
        <InvitationText
          title="Chưa có tài khoản"
          description="Bạn cần có tài khoản để tiếp tục nhiệm vụ này!"
        />
      }
      titleBtnOK="Tạo tài khoản"
      isShowLater={false}
      callBackOnPressOK={() =>
        navigate(SCREEN_NAME.REGISTER_SCREEN, { type: TYPE_REGISTER.REGISTER })
      }
    />
  );
}
