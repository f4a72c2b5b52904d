import { useRef, useState } from 'react';

import { useSelector } from '#/store/selectors';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import { ModalClose, type ModalCloseHandle } from './ModalClose';

export default function ModalCloseDemo() {
  const sheet = useRef<ModalCloseHandle>(null);
  const [stops, setStops] = useState(0);
  const isPaused = useSelector(({ app }) => app.isModalShow);
  return (
    <>
      <Text>
        Đã dừng {stops} lần, âm thanh {isPaused ? 'tạm nghỉ' : 'đang phát'}
      </Text>
      <GlobalButton isLinear text="Rời bài học" onPress={() => sheet.current?.onShow()} />
      <ModalClose ref={sheet} handleStop={() => setStops(stops + 1)} />
    </>
  );
}
