import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { TimeSlider } from '#/media/players/GlobalVideoComponent/TimeSlider';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { Image } from '#/platform/drawing/image';
import { sliderInDraggedView } from '#/platform/input/mouse-drag';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { formatSecondToMinute } from '#/utils/times';

import type { PieceData } from '../records';
import { contentWidth } from '../sizes';
import { usePlayback, type PlayingProps } from './playback';

/** How many seconds the buttons beside the play button skip. */
const LEAP = 5;

/** An audio player in front of a picture, with a time line to seek on. */
export function ItemAudio({
  background_image,
  audio_url,
  description,
  ...turn
}: PieceData<'AUDIO'> & PlayingProps) {
  const player = useRef<MediaPlayerHandle>(null);
  const { paused, playsAlong, pause, play, toggle } = usePlayback(turn);
  const [duration, setDuration] = useState(0);
  const [time, setTime] = useState(0);

  function goTo(position: number) {
    if (!audio_url) {
      showError({});
      return;
    }
    const next = Math.min(Math.max(position, 0), duration);
    setTime(next);
    player.current?.seek(next);
    play();
  }
  const leap = (seconds: number) => () => goTo(Math.round(time + seconds));

  return (
    <View style={styles.box}>
      <Image source={background_image} contentFit="cover" style={styles.picture} aria-hidden />
      {!!audio_url && (
        <TrackedAudioPlayer
          keepsPlace
          ref={player}
          source={{ uri: audio_url }}
          paused={paused}
          playsAlong={playsAlong}
          onLoad={(event) => setDuration(event.duration)}
          onProgress={({ currentTime }) => setTime(currentTime)}
          onPlaybackRefused={pause}
          onEnd={pause}
          onError={() => {
            if (!paused) showError({});
            pause();
          }}
        />
      )}
      <Text size={16} weight="semibold" numberOfLines={3} style={styles.description}>
        {description}
      </Text>
      <View style={styles.times}>
        <Text size={10} style={styles.time}>
          {formatSecondToMinute(time)}
        </Text>
        <Text size={10} style={styles.time}>
          {formatSecondToMinute(duration)}
        </Text>
      </View>
      <View {...sliderInDraggedView}>
        <TimeSlider
          label="Thời gian của âm thanh"
          share={duration && Math.min(time / duration, 1)}
          isOpen={duration > 0}
          canSeek
          look={LOOK}
          style={styles.slider}
          onDrop={(share) => goTo(share * duration)}
        />
      </View>
      <View style={styles.controls}>
        <Control label="Lùi 5 giây" icon="rewind" onPress={leap(-LEAP)} />
        <Control
          label={paused ? 'Phát' : 'Tạm dừng'}
          icon={paused ? 'play' : 'pause'}
          onPress={audio_url ? toggle : () => showError({})}
        />
        <Control label="Tới 5 giây" icon="forward" onPress={leap(LEAP)} />
      </View>
    </View>
  );
}

interface ControlProps {
  label: string;
  icon: IconName;
  onPress: () => void;
}

const Control = ({ label, icon, onPress }: ControlProps) => (
  <Pressable label={label} hitSlop={8} onPress={onPress}>
    <Icon name={icon} filled size={ratioW(28)} color={CommonColors.white} />
  </Pressable>
);

/** The thumb is visible only while it is dragged. */
const LOOK = {
  thumb: 0,
  heldThumb: 8,
  line: 2,
  heldLine: 4,
  thumbColor: CommonColors.jade_green,
  playedColor: CommonColors.white,
  restColor: 'rgba(255, 255, 255, 0.2)',
};

const styles = StyleSheet.create({
  box: {
    width: contentWidth,
    height: ratioW(205),
    marginTop: 16,
    paddingVertical: ratioW(16),
    overflow: 'hidden',
    backgroundColor: CommonColors.black,
  },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.3 },
  description: {
    flex: 1,
    paddingHorizontal: ratioW(24),
    textAlign: 'center',
    color: CommonColors.white,
  },
  times: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: ratioW(24),
  },
  time: { color: '#EEEEEE' },
  slider: {
    position: 'relative',
    bottom: 0,
    width: ratioW(300),
    height: ratioW(40),
    alignSelf: 'center',
    justifyContent: 'center',
    paddingBottom: 0,
  },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(16),
  },
});
