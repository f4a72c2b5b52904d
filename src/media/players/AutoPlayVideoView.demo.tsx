import { useRef, useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';

import { AutoPlayVideoView } from './AutoPlayVideoView';
import { Interruptions } from './demo-interruptions';
import { demoMedia } from './demo-media';
import type { VideoViewHandle } from './LessonVideoView';

export default function AutoPlayVideoViewDemo() {
  const sound = useRef<VideoViewHandle>(null);
  const [isMute, setMute] = useState(false);
  return (
    <>
      <AutoPlayVideoView
        ref={sound}
        audioOnly
        repeat
        source={{ uri: demoMedia.talk }}
        isMute={isMute}
      />
      <GlobalButton isLinear text="Phát" onPress={() => sound.current?.handleChangePause(false)} />
      <GlobalButton isLinear text="Dừng" onPress={() => sound.current?.handleChangePause(true)} />
      <GlobalButton
        isLinear
        text={isMute ? 'Bật tiếng' : 'Tắt tiếng'}
        onPress={() => {
          sound.current?.handleChangePause(!isMute);
          setMute(!isMute);
        }}
      />
      <Interruptions />
    </>
  );
}
