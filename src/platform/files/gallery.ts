import { Album, Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { Linking } from 'react-native';

import { osName, osVersion } from '../device';
import { whileAsked } from '../input/system-question';

const isAndroid = osName === 'android';
/** Android 13. From there on, apps may add to the gallery without being asked. */
const isOpen = isAndroid && Number(osVersion) >= 33;

/**
 * Whether films and pictures may go into the gallery. A learner who hasn't said so yet is asked, or
 * led to the settings where the system asks no more; then the answer is no, and counts from the next
 * press on.
 */
export async function mayUseGallery(): Promise<boolean> {
  if (isOpen) return true;
  const before = await getPermissionsAsync(isAndroid);
  if (before.granted) return true;
  const after = before.canAskAgain ? await whileAsked(requestPermissionsAsync(isAndroid)) : before;
  if (!after.granted && !after.canAskAgain) await Linking.openSettings();
  return false;
}

/** Copies a film or a picture on the device into an album. The file has the name already. */
export async function putIntoGallery(uri: string, _name: string, albumName: string): Promise<void> {
  // A learner may show the app some pictures only: then it sees no albums, and adds to all pictures.
  const album = await Album.get(albumName).catch(() => null);
  if (album) await Asset.create(uri, album);
  else await Album.create(albumName, [uri]).catch(() => Asset.create(uri));
}
