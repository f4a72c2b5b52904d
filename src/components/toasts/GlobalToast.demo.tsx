import { Images } from '#/assets/images';
import { TOAST_TYPE } from '#/constants/interface';
import { CommonColors } from '#/theme/colors';

import { GlobalButton } from '../buttons/GlobalButton';
import { toastRef } from '../overlay-refs';
import { showError, showSuccess } from './toast-facade';

const TOASTS = {
  'Thành công': () => showSuccess({ title: 'Đã lưu vào bộ bài học của bạn' }),
  Lỗi: () =>
    showError({ title: 'Bạn nói ngắn quá mình chưa kịp ghi âm, thử lại một lần nữa nhé 🥲' }),
  'Lỗi không lời': () => showError(),
  'Kiểu riêng': () =>
    toastRef.current?.onShow({
      title: 'Chuỗi 7 ngày học liên tiếp!',
      icon: Images.gift,
      color: CommonColors.blue1,
    }),
  'Nằm ngang': () =>
    toastRef.current?.onShow({
      type: TOAST_TYPE.HORIZONTAL,
      title: 'Bạn làm tốt lắm, cố lên!',
      icon: Images.icon1_head,
    }),
};

export default function GlobalToastDemo() {
  return Object.entries(TOASTS).map(([name, show]) => (
    <GlobalButton key={name} isLinear text={name} onPress={show} />
  ));
}
