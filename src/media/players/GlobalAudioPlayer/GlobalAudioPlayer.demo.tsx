import { useState } from 'react';
import { View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import { Interruptions } from '../demo-interruptions';
import { demoMedia, talkLines } from '../demo-media';
import { GlobalAudioPlayer } from './GlobalAudioPlayer';

export default function GlobalAudioPlayerDemo() {
  const [isLocked, setLocked] = useState(false);
  const [ends, setEnds] = useState(0);
  const [hint, setHint] = useState('');
  return (
    <>
      <Text>
        Đã nghe hết {ends} lần. {hint}
      </Text>
      <View style={{ marginHorizontal: ratioW(-16) }}>
        <GlobalAudioPlayer
          uri={demoMedia.talk}
          subs={talkLines}
          isTurnOffTouch={isLocked}
          onPressWhenNotActive={() => setHint('Nghe hết đã bạn ơi')}
          onEnd={() => setEnds(ends + 1)}
        />
      </View>
      <GlobalButton
        isLinear
        text={isLocked ? 'Mở thanh tua' : 'Khoá thanh tua'}
        onPress={() => setLocked(!isLocked)}
      />
      <Interruptions />
      <View style={{ marginHorizontal: ratioW(-16) }}>
        <GlobalAudioPlayer active isAutoPlay={false} isShowIconSlow={false} uri={demoMedia.video} />
      </View>
    </>
  );
}
