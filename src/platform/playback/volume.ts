import { getVolume } from 'react-native-volume-manager';

/** How loud the phone plays sounds, from 0 to 100. */
export const readVolume = async (): Promise<number | undefined> => {
  const { volume } = await getVolume();
  return volume * 100;
};
