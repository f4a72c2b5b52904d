import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { Text } from '#/components/Text';
import {
  VideoOverVoice,
  type VideoOverVoiceHandle,
} from '#/features/films/voice-over/player/VideoOverVoice';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { Take } from '../replay/replay';
import { ReplayedTakes, type ReplayHandle } from '../replay/ReplayedTakes';
import type { ShownDub } from './shown-dub';

interface Props extends Pick<ShownDub, 'film' | 'hasVoices' | 'lines'> {
  /** The learner's takes. The film doesn't load until they are there. */
  takes?: readonly Take[];
  handleBack: () => void;
  handleReport: () => void;
  /** Called with the film's position, in milliseconds. */
  onMove: (time: number) => void;
}

const NoFilm = ({ handleBack }: Pick<Props, 'handleBack'>) => (
  <View style={styles.noFilm}>
    <HeaderIcon
      icon={<Icon name="left" size={ratioW(24)} color={CommonColors.white} />}
      label="Quay lại"
      onPress={handleBack}
    />
    <Text style={styles.missing}>Video không khả dụng.</Text>
  </View>
);

/** The film as the learner has dubbed it. */
export function VoiceOverFilm({ film, hasVoices, lines, takes, onMove, ...controls }: Props) {
  const player = useRef<VideoOverVoiceHandle>(null);
  const replay = useRef<ReplayHandle>(null);
  const [isShown, setShown] = useState(false);
  const [isPaused, setPaused] = useState(false);

  if (!film) return <NoFilm handleBack={controls.handleBack} />;
  return (
    <>
      <VideoOverVoice
        {...controls}
        ref={player}
        uri={takes && film}
        scripts={lines}
        onReady={() => {
          setShown(true);
          if (hasVoices) player.current?.handleChangeMuted(true);
        }}
        getPauseState={setPaused}
        getTimeNow={(seconds) => {
          replay.current?.follow(seconds);
          onMove(seconds * 1000);
        }}
      />
      {takes && <ReplayedTakes ref={replay} takes={takes} isPlaying={isShown && !isPaused} />}
    </>
  );
}

const styles = StyleSheet.create({
  noFilm: { height: ratioH(233), padding: ratioW(16), alignItems: 'flex-start' },
  missing: { flex: 1, alignSelf: 'center', marginTop: ratioH(60), color: CommonColors.white },
});
