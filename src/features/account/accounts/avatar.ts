import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { useSingleAction } from '#/hooks/single-action';
import { addFile, type FormFile } from '#/platform/files/form-file';
import { pickSquarePicture } from '#/platform/files/picked-picture';
import { useRequest } from '#/store/use-request';
import { CommonSize } from '#/theme/sizes';

import { uploadAvatar } from './requests/profile';

/** Nothing when the learner has picked none; they are told of a file that is no picture. */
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

/** Gives a function for a press on the avatar. `setLoading` hears when the upload begins and ends. */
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
