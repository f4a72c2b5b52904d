import { StyleSheet } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useLimitedVoice } from '../parts/use-limited-voice';
import type { PlayLimitOfQuestion } from '../parts/use-play-limit';

interface Props {
  uri?: string;
  limit: PlayLimitOfQuestion;
}

const FACE = [CommonColors.jade_green, CommonColors.jade_green1];

/** A large square button that plays a question's recording. */
export function SpeakerTile({ uri, limit }: Props) {
  const { rate, press, player } = useLimitedVoice(uri, limit);
  const isPlaying = rate !== undefined;
  return (
    <>
      <Pressable
        label="Nghe câu hỏi"
        busy={isPlaying}
        disabled={isPlaying || limit.isLocked}
        style={!isPlaying && limit.isLocked && styles.locked}
        onPress={() => press()}
      >
        <Gradient colors={FACE} style={[styles.tile, isPlaying && styles.playing]}>
          <Icon name="volume" size={ratioW(56)} color={CommonColors.white} />
        </Gradient>
      </Pressable>
      {player}
    </>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: ratioW(112),
    height: ratioW(112),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
  },
  playing: { borderWidth: ratioW(4), borderColor: CommonColors.theme4 },
  locked: { opacity: 0.5 },
});
