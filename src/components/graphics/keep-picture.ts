import type { RefObject } from 'react';
import type { View } from 'react-native';

import { mayUseGallery, putIntoGallery } from '#/platform/files/gallery';
import { viewPicture } from '#/platform/sharing/view-picture';

import { showError, showSuccess } from '../toasts/toast-facade';

const ALBUM = 'Orvane';

interface PictureToKeep {
  /** The view to make a picture of. */
  view: RefObject<View | null>;
  /** The file's name without its extension. */
  fileName: string;
  /** The message to the learner once the picture is saved. */
  success: string;
}

/** Saves a picture of a view in the gallery, and shows the learner how it went. Never rejects. */
export async function keepPicture({ view, fileName, success }: PictureToKeep) {
  try {
    if (!(await mayUseGallery())) return;
    await putIntoGallery(await viewPicture(view), `${fileName}.png`, ALBUM);
    showSuccess({ title: success });
  } catch (error) {
    // The learner has cancelled, and needs no message.
    if (/aborted/i.test(String(error))) return;
    showError({ title: 'Úi trời, có lỗi mất rồi ạ. Bạn thử lại nha 😢😭😭' });
  }
}
