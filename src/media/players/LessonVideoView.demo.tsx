import { useRef, useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';

import { Interruptions } from './demo-interruptions';
import { demoMedia } from './demo-media';
import { LessonVideoView, type VideoViewHandle } from './LessonVideoView';

export default function LessonVideoViewDemo() {
  const video = useRef<VideoViewHandle>(null);
  const [isLocked, setLocked] = useState(false);
  const [ends, setEnds] = useState(0);
  return (
    <>
      <LessonVideoView
        ref={video}
        source={{ uri: demoMedia.video }}
        style={{ width: '100%', height: 215 }}
        isDisablePlay={isLocked}
        onEndCallBack={() => setEnds(ends + 1)}
      />
      <Text>Đã xem hết {ends} lần</Text>
      <GlobalButton isLinear text="Phát" onPress={() => video.current?.handleChangePause(false)} />
      <GlobalButton isLinear text="Dừng" onPress={() => video.current?.handleChangePause(true)} />
      <GlobalButton
        isLinear
        text={isLocked ? 'Cho chạm vào video' : 'Khoá video'}
        onPress={() => setLocked(!isLocked)}
      />
      <Interruptions />
    </>
  );
}
