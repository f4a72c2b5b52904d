import { Platform } from 'react-native';

import { audioSession } from './audio-session';
import { isAway } from './stalls';

/**
 * How long a pause must last, in milliseconds, before it counts. By then, the phone has reported whatever else
 * stops a player: the end of the file, an error, a call, or another app in front.
 */
const LASTS = 500;

/**
 * Calls `tell` if iOS has paused a player for good, as it does when headphones are unplugged. Call `follow`
 * with each report of whether the player is playing, and `forget` when the app starts or releases it.
 * `isPaused` returns whether the player is paused although it should play and has data.
 *
 * Only a player that has been playing since its last start can be paused. A film that still waits for data
 * after a seek may look the same.
 *
 * Android plays on through the loudspeaker then. It pauses players only for other apps, and resumes most of them.
 */
export function watchForPause(isPaused: () => boolean, tell: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let wasPlaying = false;
  const decide = () => {
    if (!isAway() && !audioSession.isChanging() && isPaused()) tell();
  };
  return {
    follow(isPlaying: boolean) {
      if (wasPlaying && Platform.OS === 'ios') {
        clearTimeout(timer);
        timer = setTimeout(decide, LASTS);
      }
      wasPlaying = isPlaying;
    },
    forget() {
      clearTimeout(timer);
      wasPlaying = false;
    },
  };
}
