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

/** What became of a picture that was offered. Nothing where the learner has thought better of it. */
export type ShareEnding = 'shared' | 'kept' | undefined;

/** Offers a view as a picture to other apps. */
export async function sharePicture({
  view,
  fileName,
  title,
  message,
  format,
}: PictureToShare): Promise<ShareEnding> {
  const url = await captureRef(view, { format, quality: 1, fileName });
  const result = await Share.share({ url, message }, { subject: title });
  if (result.action !== Share.sharedAction) return undefined;
  return /savetofiles/i.test(String(result.activityType ?? '')) ? 'kept' : 'shared';
}
