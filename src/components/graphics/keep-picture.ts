import type { RefObject } from 'react';
import type { View } from 'react-native';

import { mayUseGallery, putIntoGallery } from '#/platform/files/gallery';
import { viewPicture } from '#/platform/sharing/view-picture';

import { showError, showSuccess } from '../toasts/toast-facade';

const ALBUM = 'Orvane';

interface PictureToKeep {
  /** What is drawn here becomes the picture. */
  view: RefObject<View | null>;
  /** Without an ending. */
  fileName: string;
  /** What the learner hears when it is kept. */
  success: string;
}

/** Makes a picture of a view, and puts it into the gallery. Never fails. */
export async function keepPicture({ view, fileName, success }: PictureToKeep) {
  try {
    if (!(await mayUseGallery())) return;
    await putIntoGallery(await viewPicture(view), `${fileName}.png`, ALBUM);
    showSuccess({ title: success });
  } catch (error) {
    // Whoever has called it off knows.
    if (/aborted/i.test(String(error))) return;
    showError({ title: 'Úi trời, có lỗi mất rồi ạ. Bạn thử lại nha 😢😭😭' });
  }
}
