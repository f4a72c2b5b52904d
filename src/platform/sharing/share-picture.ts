import type { RefObject } from 'react';
import { Share, type View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

export interface PictureToShare {
  /** The view that becomes the picture. */
  view: RefObject<View | null>;
  /** Without an extension. */
  fileName: string;
  title: string;
  /** Sent along if the share sheet accepts a text with a file. */
  message?: string;
  format: 'jpg' | 'png';
}

/**
 * What the learner did with the picture: "kept" means that they saved it on the device. Undefined if they
 * cancelled, and always on Android, which doesn't report what they did.
 */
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
