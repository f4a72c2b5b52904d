import { useRef, useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';

import { Interruptions } from './demo-interruptions';
import { demoMedia } from './demo-media';
import { GlobalAudioSequencePlayer, type AudioSequenceHandle } from './GlobalAudioSequencePlayer';

/** One list with a missing file, one with an empty address, and one with a long file. */
const LISTS = {
  'Có một tệp hỏng': [demoMedia.video, demoMedia.missing, demoMedia.video],
  'Có một tệp trống': [demoMedia.video, '', demoMedia.video],
  'Một tệp dài': [demoMedia.talk],
};

export default function GlobalAudioSequencePlayerDemo() {
  const sequence = useRef<AudioSequenceHandle>(null);
  const [audioData, setAudioData] = useState<string[]>([]);
  const [times, setTimes] = useState(0);
  const [index, setIndex] = useState(-1);
  const [news, setNews] = useState<string[]>([]);
  const tell = (line: string) => setNews((before) => [...before, line].slice(-6));

  return (
    <>
      <GlobalAudioSequencePlayer
        ref={sequence}
        audioData={audioData}
        extraData={times}
        onChangeIndex={(next) => {
          setIndex(next);
          if (next >= 0) tell(`tệp ${next + 1}`);
        }}
        onError={(text) => tell(text ?? 'bỏ qua')}
        onEnd={() => tell('hết')}
      />
      <Text>{index < 0 ? 'Đang im lặng' : `Tới lượt tệp ${index + 1}/${audioData.length}`}</Text>
      <Text>{news.join(' · ')}</Text>
      {Object.entries(LISTS).map(([name, list]) => (
        <GlobalButton key={name} isLinear text={name} onPress={() => setAudioData(list)} />
      ))}
      <GlobalButton isLinear text="Phát lại từ đầu" onPress={() => setTimes(times + 1)} />
      <GlobalButton isLinear text="Dừng hẳn" onPress={() => sequence.current?.onPaused()} />
      <Interruptions />
    </>
  );
}
