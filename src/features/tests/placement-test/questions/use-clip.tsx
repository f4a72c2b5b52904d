import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { TWICE } from '#/features/tests/stage-test/logic/play-limit';
import { useLimitedVoice } from '#/features/tests/stage-test/parts/use-limited-voice';
import { usePlayLimit } from '#/features/tests/stage-test/parts/use-play-limit';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { useMuteWarning } from './use-mute-warning';

/**
 * The recording of a question, which can be played twice. Returns its play button, `sound`, and the `toast`
 * that says how many plays are left. Both must be rendered.
 */
export function useClip(uri?: string) {
  const limit = usePlayLimit(TWICE);
  const { rate, press, player } = useLimitedVoice(uri, limit);
  useMuteWarning();

  const isPlaying = rate !== undefined;
  const isDisabled = isPlaying || limit.isLocked;
  return {
    sound: (
      <>
        <Pressable
          label="Nghe câu hỏi"
          busy={isPlaying}
          disabled={isDisabled}
          style={[styles.button, isDisabled && styles.disabled]}
          onPress={() => press()}
        >
          <Icon name="play" filled size={ratioW(36)} color={CommonColors.white} />
        </Pressable>
        {player}
      </>
    ),
    toast: limit.toast,
  };
}

const styles = StyleSheet.create({
  button: {
    width: ratioW(80),
    height: ratioW(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.blue1,
  },
  disabled: { backgroundColor: CommonColors.gray11 },
});
