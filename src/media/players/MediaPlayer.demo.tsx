import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Videos } from '#/assets/videos';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

import { demoMedia } from './demo-media';

const FILES = {
  'Video có tiếng': { source: { uri: demoMedia.video }, audioOnly: false },
  'Video trong ứng dụng': { source: Videos.checkpoint_full, audioOnly: false },
  'Chỉ có tiếng': { source: { uri: demoMedia.talk }, audioOnly: true },
  'Tệp không có': { source: { uri: demoMedia.missing }, audioOnly: true },
};
const NAMES = Object.keys(FILES) as (keyof typeof FILES)[];
const RATES = [1, 0.75, 1.25];

const next = <Item,>(items: readonly Item[], item: Item) =>
  items[(items.indexOf(item) + 1) % items.length] ?? item;

export default function MediaPlayerDemo() {
  const player = useRef<MediaPlayerHandle>(null);
  const [name, setName] = useState<keyof typeof FILES>('Video có tiếng');
  const [paused, setPaused] = useState(true);
  const [rate, setRate] = useState(1);
  const [repeat, setRepeat] = useState(false);
  const [time, setTime] = useState(0);
  const [events, setEvents] = useState<string[]>([]);
  const tell = (event: string) => setEvents((before) => [event, ...before].slice(0, 8));

  return (
    <>
      <MediaPlayer
        ref={player}
        {...FILES[name]}
        style={styles.video}
        paused={paused}
        rate={rate}
        repeat={repeat}
        onLoad={({ duration }) => tell(`dài ${duration.toFixed(1)} giây`)}
        onReadyForDisplay={() => tell('có hình')}
        onProgress={({ currentTime }) => setTime(currentTime)}
        onBuffer={({ isBuffering }) => tell(isBuffering ? 'đang chờ' : 'đang chạy')}
        onSeek={({ currentTime }) => tell(`tới ${currentTime.toFixed(1)}`)}
        onEnd={() => {
          tell('hết');
          if (!repeat) setPaused(true);
        }}
        onError={({ message }) => tell(`lỗi: ${message}`)}
        onPlaybackRefused={() => {
          tell('bị chặn');
          setPaused(true);
        }}
      />
      <Text>Giây {time.toFixed(1)}</Text>
      <Text>{events.join(' · ')}</Text>
      <GlobalButton isLinear text={paused ? 'Phát' : 'Dừng'} onPress={() => setPaused(!paused)} />
      <GlobalButton isLinear text="Về đầu" onPress={() => player.current?.seek(0)} />
      <GlobalButton isLinear text="Tới cuối" onPress={() => player.current?.seek(9999)} />
      <GlobalButton isLinear text={`Tốc độ ${rate}`} onPress={() => setRate(next(RATES, rate))} />
      <GlobalButton
        isLinear
        text={`Lặp lại: ${repeat ? 'có' : 'không'}`}
        onPress={() => setRepeat(!repeat)}
      />
      <GlobalButton isLinear text={name} onPress={() => setName(next(NAMES, name))} />
    </>
  );
}

const styles = StyleSheet.create({ video: { width: 200, height: 200 } });
