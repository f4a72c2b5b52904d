import { shareAsync } from 'expo-sharing';
import { captureRef } from 'react-native-view-shot';

import type { PictureToShare, ShareEnding } from './share-picture';

/** The toolkit's own share sheet takes only texts here. This one doesn't tell what became of it. */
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
