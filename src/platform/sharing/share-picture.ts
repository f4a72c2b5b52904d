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

/**
 * Offers a view as a picture to other apps. On iPhones this may never resolve, because they report nothing
 * if the learner chooses an action such as "Print" and cancels it. So they call `onMade` as soon as the
 * picture is made. No button should wait longer than that.
 */
export async function sharePicture(
  { view, fileName, title, message, format }: PictureToShare,
  onMade: () => void,
): Promise<ShareEnding> {
  const url = await captureRef(view, { format, quality: 1, fileName });
  onMade();
  const result = await Share.share({ url, message }, { subject: title });
  if (result.action !== Share.sharedAction) return undefined;
  return /savetofiles/i.test(String(result.activityType ?? '')) ? 'kept' : 'shared';
}
