import { shareAsync } from 'expo-sharing';
import { captureRef } from 'react-native-view-shot';

import type { PictureToShare, ShareEnding } from './share-picture';

/**
 * Offers a view as a picture to other apps. React Native's own share sheet only takes texts on Android, so
 * this opens another one. It doesn't report what the learner did with the picture. The picture is always a
 * PNG, because in a JPEG from Android, rounded corners are black.
 */
export async function sharePicture({
  view,
  fileName,
  title,
}: PictureToShare): Promise<ShareEnding> {
  const picture = await captureRef(view, { format: 'png', fileName });
  await shareAsync(picture, { mimeType: 'image/png', dialogTitle: title });
  return undefined;
}
