import { useRef, useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';

import { Interruptions } from './demo-interruptions';
import { demoMedia } from './demo-media';
import { WatchdogAudioPlayer, type WatchdogAudioPlayerHandle } from './WatchdogAudioPlayer';

export default function WatchdogAudioPlayerDemo() {
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  const [ended, setEnded] = useState<string[]>([]);

  const play =
    (name: string, address: string, lock = false) =>
    () =>
      player.current?.handlePlay(address, () => setEnded((before) => [...before, name]), lock);

  return (
    <>
      <WatchdogAudioPlayer ref={player} />
      <Text>Đã hết: {ended.join(', ') || '—'}</Text>
      <GlobalButton isLinear text="Phát câu ngắn" onPress={play('câu ngắn', demoMedia.video)} />
      <GlobalButton isLinear text="Phát hội thoại" onPress={play('hội thoại', demoMedia.talk)} />
      <GlobalButton
        isLinear
        text="Phát và khoá"
        onPress={play('câu đã khoá', demoMedia.video, true)}
      />
      <GlobalButton
        isLinear
        text="Phát tệp không có"
        onPress={play('tệp không có', demoMedia.missing)}
      />
      <GlobalButton isLinear text="Dừng" onPress={() => player.current?.handlePause()} />
      <GlobalButton
        isLinear
        text="Tạm dừng"
        onPress={() => player.current?.onPauseAndSaveStatusBefore()}
      />
      <GlobalButton
        isLinear
        text="Phát tiếp"
        onPress={() => player.current?.onBackStatusBefore()}
      />
      <Interruptions />
    </>
  );
}
