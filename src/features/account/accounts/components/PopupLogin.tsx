import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { loginRef } from '#/components/overlay-refs';
import { Text } from '#/components/Text';
import { GlobalPopup, type GlobalPopupHandle } from '#/components/windows/GlobalPopup';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { HeaderPicture } from './HeaderPicture';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    loginRef: { onShow: (text: string) => void };
  }
}

/** Shows a guest a message from the server, with a button that leads to the sign-up. */
export function PopupLogin() {
  const popup = useRef<GlobalPopupHandle>(null);
  const [text, setText] = useState('');

  useImperativeHandle(loginRef, () => ({
    onShow(next) {
      setText(next);
      popup.current?.onShow();
    },
  }));

  return (
    <GlobalPopup
      ref={popup}
      renderHeader={<HeaderPicture source={Pictures.img_header_register} height={170} />}
      renderContainer={
        <Text size={20} weight="semibold" style={styles.text}>
          {text}
        </Text>
      }
      titleBtnOK="Tạo tài khoản"
      callBackOnPressOK={() => navigate(SCREEN_NAME.REGISTER_SCREEN)}
    />
  );
}

const styles = StyleSheet.create({
  text: {
    paddingHorizontal: ratioW(20),
    lineHeight: ratioW(28),
    textAlign: 'center',
    color: CommonColors.text1,
  },
});
