import { Album, Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { Linking } from 'react-native';

import { osName, osVersion } from '../device';
import { whileAsked } from '../input/system-question';

const isAndroid = osName === 'android';
/** From Android 13 on, apps may add to the gallery without permission. */
const isOpen = isAndroid && Number(osVersion) >= 33;

/**
 * Whether the app may put films and pictures into the gallery. If it may not yet, the learner is asked for
 * permission, or sent to the settings if the system won't ask again. The result is then false in any case,
 * and a permission counts from the next press on.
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
 * Copies a film or a picture from the device into an album. The name is only needed in browsers: here, the
 * file already has it.
 */
export async function putIntoGallery(uri: string, _name: string, albumName: string): Promise<void> {
  // If the learner has allowed some pictures only, the app sees no albums, and adds the file without one.
  const album = await Album.get(albumName).catch(() => null);
  if (album) await Asset.create(uri, album);
  else await Album.create(albumName, [uri]).catch(() => Asset.create(uri));
}
