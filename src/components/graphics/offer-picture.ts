import { sharePicture, type PictureToShare } from '#/platform/sharing/share-picture';

import { showError, showSuccess } from '../toasts/toast-facade';

/**
 * Makes a picture of a view, and offers to share it. Resolves when the buttons may be pressed again. Calls
 * `onShared` if the picture is known to have been shared or saved, which may be later.
 */
export const offerPicture = (picture: PictureToShare, onShared?: () => void) =>
  new Promise<void>((release) => {
    sharePicture(picture, release)
      .then((ending) => {
        // Undefined if the learner has cancelled, or if the phone doesn't report what they did. Neither
        // needs a message.
        if (ending === 'kept') showSuccess({ title: 'Tải ảnh thành công' });
        if (ending) onShared?.();
      })
      .catch(() => showError({ title: 'Chưa chia sẻ được, bạn vui lòng thử lại nhé!' }))
      .finally(release);
  });
