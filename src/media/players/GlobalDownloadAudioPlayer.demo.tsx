import { useRef, useState } from 'react';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

import { Interruptions } from './demo-interruptions';
import { demoMedia } from './demo-media';
import { GlobalDownloadAudioPlayer } from './GlobalDownloadAudioPlayer';

const SOUNDS = {
  'Câu ngắn': demoMedia.video,
  'Hội thoại': demoMedia.talk,
  'Tệp không có': demoMedia.missing,
};

export default function GlobalDownloadAudioPlayerDemo() {
  const player = useRef<MediaPlayerHandle>(null);
  const [chosen, setChosen] = useState({ audioUrl: '' });
  const [paused, setPaused] = useState(true);
  const [ends, setEnds] = useState(0);
  return (
    <>
      <GlobalDownloadAudioPlayer
        ref={player}
        audioUrl={chosen.audioUrl}
        extraData={chosen}
        paused={paused}
        onPlaybackRefused={() => setPaused(true)}
        onEnd={() => {
          setPaused(true);
          setEnds((before) => before + 1);
        }}
      />
      <Text>Đã nghe hết {ends} lần</Text>
      {Object.entries(SOUNDS).map(([name, audioUrl]) => (
        <GlobalButton
          key={name}
          isLinear
          text={name}
          onPress={() => {
            setChosen({ audioUrl });
            setPaused(false);
          }}
        />
      ))}
      <GlobalButton isLinear text={paused ? 'Phát' : 'Dừng'} onPress={() => setPaused(!paused)} />
      <GlobalButton isLinear text="Về đầu" onPress={() => player.current?.seek(0)} />
      <Interruptions />
    </>
  );
}
