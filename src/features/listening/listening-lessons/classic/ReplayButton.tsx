/*
 * Plays a clip through `useModelVoice` and draws a replay button next to the player element that
 * the hook returns. The hook's `rate` doubles as the playing state: while it is defined, the
 * button is disabled and grey.
 */
import { StyleSheet } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { useModelVoice } from '#/media/use-model-voice';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { HEAD_START } from '../parts/timing';

/** Plays the sound of a clip by itself, and has a button that plays it again once it has ended. */
export function ReplayButton({ uri }: { uri?: string }) {
  const { rate, play, player } = useModelVoice(uri, { playsAfter: HEAD_START });
  const isPlaying = rate !== undefined;

  // This return has to stay below the hook, because React needs the same hooks to run in every
  // render, with or without a clip.
  if (!uri) return null;
  return (
    <>
      <Pressable
        label="Nghe lại"
        disabled={isPlaying}
        style={[styles.button, isPlaying && styles.playing]}
        onPress={() => play()}
      >
        <Icon name="volume" size={ratioW(36)} color={CommonColors.white} />
      </Pressable>
      {player}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: ratioW(84),
    height: ratioW(84),
    marginTop: ratioH(16),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.blue2,
  },
  playing: { backgroundColor: CommonColors.gray9 },
});
