import { shareAsync } from 'expo-sharing';
import { captureRef } from 'react-native-view-shot';

import type { PictureToShare } from './share-picture';

/** The toolkit's own share sheet takes only texts here. This one doesn't tell what became of it. */
export async function sharePicture({ view, fileName, title }: PictureToShare): Promise<boolean> {
  const picture = await captureRef(view, { format: 'jpg', quality: 1, fileName });
  await shareAsync(picture, { mimeType: 'image/jpeg', dialogTitle: title });
  return false;
}
