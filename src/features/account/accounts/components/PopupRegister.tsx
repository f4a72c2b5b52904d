/*
 * Shows guests a popup that other code opens through `registerRef`, not through props. Both
 * methods on that ref first store what to show and where the press should lead, and then open the
 * popup. The two buttons hand the stored `params` to `open`, which picks the kind of navigation.
 */
import { useImperativeHandle, useRef, useState } from 'react';

import { registerRef } from '#/components/overlay-refs';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { TYPE_REGISTER } from '#/constants/interface';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { navigate, replace } from '#/services/navigation';
import { trackPress } from '#/services/tracking';

import { Pictures } from '../pictures';
import type { RegisterParams } from '../route-params';
import { HeaderPicture } from './HeaderPicture';
import { InvitationText } from './InvitationText';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    registerRef: {
      onShow: (type?: string, screenName?: string, params?: object) => void;
      onShowTitle: (title?: string, description?: string) => void;
    };
  }
}

const DEFAULT_TEXT = {
  title: 'Bạn chưa đăng nhập',
  description: 'Bạn cần đăng nhập để có thể sử dụng tính năng này',
};

function open(screen: 'REGISTER_SCREEN' | 'LOGIN_SCREEN', params: RegisterParams) {
  // `type` can also hold a screen's name. After `onShow(SCREEN_NAME.STAGES_SCREEN)`, either button
  // replaces the current route, while the default `type` goes through `navigate`.
  const go = params.type === SCREEN_NAME.STAGES_SCREEN ? replace : navigate;
  go(screen, params);
}

/** Tells a guest that they need an account, and leads to the sign-up or the sign-in. */
export function PopupRegister() {
  const popup = useRef<GlobalPopupHandle>(null);
  const [text, setText] = useState(DEFAULT_TEXT);
  const [params, setParams] = useState<RegisterParams>({});

  useImperativeHandle(registerRef, () => ({
    onShow(type = TYPE_REGISTER.REGISTER, screenName, routeParams) {
      // An earlier `onShowTitle` may have left its own title in the state, so it is reset here.
      setText(DEFAULT_TEXT);
      setParams({ type, screenName, params: routeParams });
      popup.current?.onShow();
    },
    onShowTitle(title, description) {
      // `||` makes an empty string fall back as well: `onShowTitle('Hết lượt nói', '')` shows that
      // title above the default description.
      setText({
        title: title || DEFAULT_TEXT.title,
        description: description || DEFAULT_TEXT.description,
      });
      // This replaces the whole object, so a `screenName` or `params` from an earlier `onShow`
      // can't reach the next screen.
      setParams({ type: TYPE_REGISTER.REGISTER });
      popup.current?.onShow();
    },
  }));

  return (
    <GlobalPopup
      ref={popup}
      backdropOpacity={0.9}
      renderHeader={<HeaderPicture source={Pictures.img_header_register_v2} height={190} />}
      renderContainer={<InvitationText {...text} />}
      titleBtnOK="Tạo tài khoản miễn phí"
      callBackOnPressOK={() => {
        open(SCREEN_NAME.REGISTER_SCREEN, params);
        trackPress(SCREEN_TRACKING.REGISTER_POPUP, 'tao_tai_khoan');
      }}
      titleLater="Tôi đã có tài khoản"
      callBackLater={() => {
        trackPress(SCREEN_TRACKING.REGISTER_POPUP, 'de_sau');
        open(SCREEN_NAME.LOGIN_SCREEN, params);
      }}
    />
  );
}
