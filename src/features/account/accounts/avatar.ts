import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { useSingleAction } from '#/hooks/single-action';
import { addFile, type FormFile } from '#/platform/files/form-file';
import { pickSquarePicture } from '#/platform/files/picked-picture';
import { useRequest } from '#/store/use-request';
import { CommonSize } from '#/theme/sizes';

import { uploadAvatar } from './requests/profile';

/**
 * Lets the learner pick a picture. Returns undefined if they pick none. If the file isn't a picture, shows
 * an error and returns undefined.
 */
export const pickAvatar = () =>
  pickSquarePicture(CommonSize.srcWidth).catch(() => {
    showError();
    return undefined;
  });

export async function packAvatar(picture: FormFile) {
  const form = new FormData();
  await addFile(form, 'file', picture);
  return form;
}

/**
 * Returns a press handler that lets the learner pick a new avatar, and uploads it. `setLoading` is called
 * when the upload begins and ends.
 */
export function useAvatarChange(setLoading?: (isLoading: boolean) => void) {
  const [upload] = useRequest(uploadAvatar);
  const { singleAction } = useSingleAction();

  async function change() {
    const picture = await pickAvatar();
    if (!picture) return;
    setLoading?.(true);
    upload({
      data: await packAvatar(picture),
      onSuccess: () => setLoading?.(false),
      onFail(failure) {
        setLoading?.(false);
        showFailure(failure);
      },
    });
  }

  return () => singleAction(() => void change());
}
