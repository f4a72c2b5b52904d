import { getVolume } from 'react-native-volume-manager';

import { audioSession } from './audio-session';

/** How long the library needs on iOS to find out the volume, in milliseconds. Until then, it reports 0. */
const TOLD_AFTER = 500;

/** Reads the phone's volume, from 0 to 100. */
export const readVolume = async (): Promise<number | undefined> => {
  let { volume } = await getVolume();
  // On iOS, the library's first call makes all sounds obey the silent switch. This undoes that.
  await audioSession.playInSilentMode();
  if (volume === 0) {
    await new Promise((resolve) => setTimeout(resolve, TOLD_AFTER));
    ({ volume } = await getVolume());
  }
  return volume * 100;
};
