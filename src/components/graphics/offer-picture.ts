import { sharePicture, type PictureToShare } from '#/platform/sharing/share-picture';

import { showError, showSuccess } from '../toasts/toast-facade';

/** Makes a picture of a view, and offers to share it. Ends when the learner has chosen. */
export async function offerPicture(picture: PictureToShare) {
  // Whoever changes their mind hears nothing of it: that is no error.
  const isSaved = await sharePicture(picture).catch(() =>
    showError({ title: 'Chưa chia sẻ được, bạn vui lòng thử lại nhé!' }),
  );
  if (isSaved) showSuccess({ title: 'Tải ảnh thành công' });
}
