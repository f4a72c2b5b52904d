import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

const open = () =>
  navigate(SCREEN_NAME.LIST_WORD_SCREEN, {
    data: {
      level_id: 1,
      title: 'Những lời chào đầu tiên',
      showProgress: true,
      toScreen: SCREEN_NAME.LEARN_WORD_SCREEN,
      paramsToScreen: { level_id: 1, type: 'hoc_tu' },
    },
  });

/** No mission of this course leads to it. */
export default function ListWordScreenDemo() {
  return <GlobalButton isLinear text="Các từ của level 1" onPress={open} />;
}
