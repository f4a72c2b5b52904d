/*
 * Opens the alternative editor from a single button, with a sample title in place of a real set's
 * name.
 */
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

export default function EditMyLessonSetDemo() {
  return (
    <GlobalButton
      isLinear
      text="Mở"
      onPress={() => navigate(SCREEN_NAME.EDIT_MY_LESSON_SET_SCREEN, { data: { title: 'Đi chợ' } })}
    />
  );
}
