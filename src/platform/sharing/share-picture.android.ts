import { shareAsync } from 'expo-sharing';
import { captureRef } from 'react-native-view-shot';

import type { PictureToShare, ShareEnding } from './share-picture';

/**
 * Offers a view as a picture to other apps. React Native's own share sheet only takes texts on Android, so
 * this opens another one. It doesn't report what the learner did with the picture.
 */
export async function sharePicture({
  view,
  fileName,
  title,
  format,
}: PictureToShare): Promise<ShareEnding> {
  const picture = await captureRef(view, { format, quality: 1, fileName });
  await shareAsync(picture, {
    mimeType: format === 'png' ? 'image/png' : 'image/jpeg',
    dialogTitle: title,
  });
  return undefined;
}
