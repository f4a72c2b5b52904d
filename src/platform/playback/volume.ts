import { getVolume } from 'react-native-volume-manager';

import { audioSession } from './audio-session';

/** Milliseconds in which iOS has told the library how loud it is. Until then it reads 0. */
const TOLD_AFTER = 500;

/** How loud the phone plays sounds, from 0 to 100. */
export const readVolume = async (): Promise<number | undefined> => {
  let { volume } = await getVolume();
  // On iOS the library's first call has made all sounds obey the silent switch.
  await audioSession.playInSilentMode();
  if (volume === 0) {
    await new Promise((resolve) => setTimeout(resolve, TOLD_AFTER));
    ({ volume } = await getVolume());
  }
  return volume * 100;
};
