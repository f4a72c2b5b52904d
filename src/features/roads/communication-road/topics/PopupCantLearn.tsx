import { useImperativeHandle, useState } from 'react';

import { popupCantLearnRef } from '#/components/overlay-refs';
import { ModalWindow } from '#/components/windows/ModalWindow';
import { ratioW } from '#/theme/scale';

import { MascotNotice } from './MascotNotice';

declare module '#/components/overlay-refs' {
  interface OverlayHandles {
    popupCantLearnRef: { onShow: () => void };
  }
}

/** A popup that says that the learner has to do the very first lesson before any other. */
export function PopupCantLearn() {
  const [isVisible, setVisible] = useState(false);
  const hide = () => setVisible(false);
  useImperativeHandle(popupCantLearnRef, () => ({ onShow: () => setVisible(true) }), []);

  return (
    <ModalWindow isVisible={isVisible} onPressOutside={hide}>
      <MascotNotice
        pictureSize={ratioW(80)}
        title="Chưa học được rồi!"
        text="Hoàn thành bài học mở đầu để mở khoá tình huống này bạn nha"
        button="Mình đã hiểu"
        onPress={hide}
      />
    </ModalWindow>
  );
}
