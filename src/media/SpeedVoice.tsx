import { StyleSheet } from 'react-native';

import { ratioW } from '#/theme/scale';

import { SpeedButtons } from './SpeedButtons';
import { useModelVoice } from './use-model-voice';

const SLOW = 0.8;
/** How long the learner can look at the exercise before the voice plays by itself, in milliseconds. */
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
  // These margins leave room for the button of the current speed, which grows while the voice plays.
  buttons: {
    alignSelf: 'center',
    gap: ratioW(24),
    marginTop: ratioW(20),
    marginBottom: ratioW(12),
  },
});
