import { StyleSheet } from 'react-native';

import { ratioW } from '#/theme/scale';

import { SpeedButtons } from './SpeedButtons';
import { useModelVoice } from './use-model-voice';

const SLOW = 0.8;
/** Milliseconds in which the learner sees what there is to do. */
const PLAYS_AFTER = 700;

/** A recording with its two buttons. It begins by itself, once. */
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
  // The one that plays grows into the room around it.
  buttons: {
    alignSelf: 'center',
    gap: ratioW(24),
    marginTop: ratioW(20),
    marginBottom: ratioW(12),
  },
});
