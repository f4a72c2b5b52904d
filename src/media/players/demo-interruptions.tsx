import { useRef } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { ModalClose, type ModalCloseHandle } from '#/components/modals/ModalClose';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

/** Buttons that interrupt a player by opening another screen or a window. */
export function Interruptions() {
  const sheet = useRef<ModalCloseHandle>(null);
  return (
    <>
      <GlobalButton
        isLinear
        text="Sang màn hình khác"
        onPress={() => navigate(SCREEN_NAME.LOGIN_SCREEN)}
      />
      <GlobalButton isLinear text="Mở cửa sổ" onPress={() => sheet.current?.onShow()} />
      <ModalClose ref={sheet} handleStop={() => {}} />
    </>
  );
}
