import { showError, showSuccess } from '#/components/toasts/toast-facade';
import { shareText } from '#/platform/sharing/share-text';

/** Lets the learner share the link to their dub. A browser that can't share copies the text instead. */
export async function shareDub(name = '', link: string) {
  try {
    const outcome = await shareText(
      'U là trời! Tôi vừa tạo ra một video siêu phẩm:',
      `U là trời! Tôi vừa tạo ra một video siêu phẩm ${name} trên app THE LUMORA:\n${link}`,
    );
    if (outcome === 'copied') showSuccess({ title: 'Đã copy!' });
  } catch {
    showError({ title: 'Đã có lỗi xảy ra bạn vui lòng thử lại nhé!' });
  }
}
