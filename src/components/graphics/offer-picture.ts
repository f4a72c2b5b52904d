import { sharePicture, type PictureToShare } from '#/platform/sharing/share-picture';

import { showError, showSuccess } from '../toasts/toast-facade';

/**
 * Makes a picture of a view, and offers to share it. Resolves when the learner has chosen, to true if the
 * picture is known to have been shared or saved.
 */
export async function offerPicture(picture: PictureToShare): Promise<boolean> {
  try {
    // Undefined if the learner has cancelled, or if the phone doesn't report what they did. Neither needs a
    // message.
    const ending = await sharePicture(picture);
    if (ending === 'kept') showSuccess({ title: 'Tải ảnh thành công' });
    return ending !== undefined;
  } catch {
    showError({ title: 'Chưa chia sẻ được, bạn vui lòng thử lại nhé!' });
    return false;
  }
}
