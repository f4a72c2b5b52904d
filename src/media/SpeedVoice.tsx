import { StyleSheet } from 'react-native';

import { ratioW } from '#/theme/scale';

import { SpeedButtons } from './SpeedButtons';
import { useModelVoice } from './use-model-voice';

const SLOW = 0.8;
/** How long the learner sees what to do before the voice plays by itself, in milliseconds. */
const PLAYS_AFTER = 700;

/** A recording with two buttons, for normal and slow speed. It plays by itself once. */
export function SpeedVoice({ uri }: { uri?: string }) {
  const { rate, play, stop, player } = useModelVoice(uri, {
    playsAfter: PLAYS_AFTER,
    isTracked: true,
  });

  function press(isSlow: boolean) {
    const asked = isSlow ? SLOW : 1;
    if (asked === rate) stop();
    else play(asked);
  }

  if (!uri) return null;
  return (
    <>
      <SpeedButtons
        isSlow={rate === undefined ? undefined : rate === SLOW}
        soundPress={press}
        style={styles.buttons}
      />
      {player}
    </>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the button of the speed that is playing, which grows.
  buttons: {
    alignSelf: 'center',
    gap: ratioW(24),
    marginTop: ratioW(20),
    marginBottom: ratioW(12),
  },
});
