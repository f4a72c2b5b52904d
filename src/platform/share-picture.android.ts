import { Directory, File } from 'expo-file-system';
import { captureRef } from 'react-native-view-shot';

import type { PictureToShare } from './share-picture';

/** The toolkit's share sheet takes only texts here, so the learner picks a folder for the picture. */
export async function sharePicture({ view, fileName }: PictureToShare): Promise<boolean> {
  const picture = new File(await captureRef(view, { format: 'jpg', quality: 1 }));
  const folder = await Directory.pickDirectoryAsync();
  folder.createFile(fileName, 'image/jpeg').write(await picture.bytes());
  return true;
}
