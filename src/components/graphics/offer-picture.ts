import { sharePicture, type PictureToShare } from '#/platform/sharing/share-picture';

import { showError, showSuccess } from '../toasts/toast-facade';

/**
 * Makes a picture of a view, and offers to share it. Ends when the learner has chosen: true where the
 * picture is known to have gone out, or to be kept.
 */
export async function offerPicture(picture: PictureToShare): Promise<boolean> {
  try {
    // Whoever changes their mind hears nothing of it: that is no error.
    const ending = await sharePicture(picture);
    if (ending === 'kept') showSuccess({ title: 'Tải ảnh thành công' });
    return ending !== undefined;
  } catch {
    showError({ title: 'Chưa chia sẻ được, bạn vui lòng thử lại nhé!' });
    return false;
  }
}
