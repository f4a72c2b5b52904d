import { useRef, useState } from 'react';

import { GlobalButton } from '../buttons/GlobalButton';
import {
  loginRef,
  modalLogout,
  popupNoAccountRef,
  PopupUpdateRef,
  registerRef,
} from '../overlay-refs';
import { Text } from '../Text';
import { GlobalPopup, type GlobalPopupHandle } from './GlobalPopup';

const campaign = {
  id: 1,
  title: 'Phiên bản mới đã có!',
  content: 'Cập nhật để học cùng những bài mới nhất.',
  post_url: 'https://example.com',
  router_button_tab: 'tab_gym',
};

const APP_POPUPS = {
  'Mời đăng ký': () => registerRef.current?.onShow(),
  'Mời đăng ký, lời của máy chủ': () =>
    registerRef.current?.onShowTitle(
      'Hết lượt luyện nói hôm nay',
      'Tạo tài khoản để nói tiếp nhé!',
    ),
  'Chưa có tài khoản': () => popupNoAccountRef.current?.onShow(),
  'Tra từ quá lượt': () => loginRef.current?.onShow('Bạn đã tra hết 10 từ miễn phí của hôm nay'),
  'Bị đăng xuất': () => modalLogout.current?.onShow(),
  'Có bản cập nhật': () => PopupUpdateRef.current?.onShow(campaign, true, 'UPDATE'),
  'Bắt buộc cập nhật': () => PopupUpdateRef.current?.onShow(campaign, false, 'UPDATE'),
};

export default function GlobalPopupDemo() {
  const popup = useRef<GlobalPopupHandle>(null);
  const [log, setLog] = useState<string[]>([]);
  const add = (entry: string) => () => setLog((earlier) => [...earlier, entry]);

  return (
    <>
      <Text>{log.join(' → ') || 'Chưa có gì xảy ra'}</Text>
      <GlobalButton isLinear text="Mở" onPress={() => popup.current?.onShow()} />
      <GlobalPopup
        ref={popup}
        renderContainer={<Text style={{ textAlign: 'center' }}>Bạn muốn học tiếp chứ?</Text>}
        callBackOnPressOK={add('OK')}
        callBackLater={add('để sau')}
        onClose={add('đã đóng')}
      />
      {Object.entries(APP_POPUPS).map(([name, show]) => (
        <GlobalButton key={name} isLinear text={name} onPress={show} />
      ))}
    </>
  );
}
