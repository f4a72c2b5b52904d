import { useRef, useState } from 'react';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { ModalApp, type ModalAppHandle } from './ModalApp';

export default function ModalAppDemo() {
  const dialog = useRef<ModalAppHandle>(null);
  const [submits, setSubmits] = useState(0);
  const texts = {
    tModal: 'Mở khoá bài học',
    cModal: 'Bạn cần hoàn thành bài trước để học bài này.',
    tSubmit: 'Học bài trước',
    tCancel: 'Để sau',
  };
  return (
    <>
      <Text>Đã đồng ý {submits} lần</Text>
      <GlobalButton isLinear text="Đủ chữ" onPress={() => dialog.current?.onShow(texts)} />
      <GlobalButton isLinear text="Không chữ" onPress={() => dialog.current?.onShow()} />
      <ModalApp
        ref={dialog}
        onSubmit={() => {
          setSubmits(submits + 1);
          dialog.current?.onHide();
        }}
      />
    </>
  );
}
