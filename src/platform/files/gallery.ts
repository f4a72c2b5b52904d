import { Album, Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { Linking } from 'react-native';

import { osName, osVersion } from '../device';
import { whileAsked } from '../input/system-question';

const isAndroid = osName === 'android';
/** From Android 13 on, apps may add to the gallery without permission. */
const isOpen = isAndroid && Number(osVersion) >= 33;

/**
 * Resolves to whether the app may add films and pictures to the gallery. If it may not yet, this asks the
 * learner for permission, or opens the settings if the system won't ask again. Even if the learner then
 * allows it, the result is false, and they have to press again.
 */
export async function mayUseGallery(): Promise<boolean> {
  if (isOpen) return true;
  const before = await getPermissionsAsync(isAndroid);
  if (before.granted) return true;
  const after = before.canAskAgain ? await whileAsked(requestPermissionsAsync(isAndroid)) : before;
  if (!after.granted && !after.canAskAgain) await Linking.openSettings();
  return false;
}

/**
 * Copies a film or a picture from the device into an album. Only browsers need `_name`: on phones, the file
 * already has its name.
 */
export async function putIntoGallery(uri: string, _name: string, albumName: string): Promise<void> {
  // If the learner has only allowed access to some pictures, the app can't use albums, so it adds the file
  // without one.
  const album = await Album.get(albumName).catch(() => null);
  if (album) await Asset.create(uri, album);
  else await Album.create(albumName, [uri]).catch(() => Asset.create(uri));
}
