import type { RefObject } from 'react';
import { Share, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

export interface PictureToShare {
  /** What is drawn here becomes the picture. */
  view: RefObject<View | null>;
  /** Without an ending. */
  fileName: string;
  title: string;
  /** Goes along where the share sheet takes a text beside a file. */
  message?: string;
  format: 'jpg' | 'png';
}

/** Offers a view as a picture to other apps. True when the learner has kept it as a file. */
export async function sharePicture({ view, fileName, title, message, format }: PictureToShare) {
  const url = await captureRef(view, { format, quality: 1, fileName });
  const result = await Share.share({ url, message }, { subject: title });
  return (
    result.action === Share.sharedAction && /savetofiles/i.test(String(result.activityType ?? ''))
  );
}
