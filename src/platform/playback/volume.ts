import { getVolume } from 'react-native-volume-manager';

import { audioSession } from './audio-session';

/** How loud the phone plays sounds, from 0 to 100. */
export const readVolume = async (): Promise<number | undefined> => {
  const { volume } = await getVolume();
  // On iOS the library's first call has made all sounds obey the silent switch.
  await audioSession.playInSilentMode();
  return volume * 100;
};
