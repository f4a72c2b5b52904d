import { useImperativeHandle, useState, type Ref } from 'react';

import { ModalWindow } from '#/components/windows/ModalWindow';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { MascotNotice } from './MascotNotice';

export interface UpComingHandle {
  handleUpdateVisible: (isVisible: boolean) => void;
}

/** A popup that says that a topic isn't available yet. */
export function ModalUpComing({ ref }: { ref?: Ref<UpComingHandle> }) {
  const [isVisible, setVisible] = useState(false);
  const hide = () => setVisible(false);
  useImperativeHandle(ref, () => ({ handleUpdateVisible: setVisible }), []);

  return (
    <ModalWindow
      isVisible={isVisible}
      backdropColor={CommonColors.shadowText}
      onPressOutside={hide}
    >
      <MascotNotice
        pictureSize={ratioW(64)}
        title="Nóng hổi suýt ra lò"
        text={
          'Bọn mình đang “ấp ủ" tình huống này.\nCó là chúng mình nhắn bạn liền.\nĐể ý thông báo nha!'
        }
        button="Ok! Nhanh nhé, mình đợi!"
        onPress={hide}
      />
    </ModalWindow>
  );
}
