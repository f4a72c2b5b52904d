import { useRef } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { settings } from '#/constants/settings';

import { ModalTest, type ModalTestHandle } from './ModalTest';

const invitation = {
  type: 'ENABLE_LEVEL_TEST',
  level_badge: `${settings.API_URL}/media/pictures/badge-a1.png`,
  title: 'Bạn đã sẵn sàng cho bài test A1!',
  description: 'Chỉ 15 phút trò chuyện để biết bạn đã tiến bộ đến đâu.',
  level_test_id: 1,
};

export default function ModalTestDemo() {
  const modal = useRef<ModalTestHandle>(null);
  return (
    <>
      <GlobalButton isLinear text="Mở" onPress={() => modal.current?.handleShow(invitation)} />
      <ModalTest ref={modal} />
    </>
  );
}
