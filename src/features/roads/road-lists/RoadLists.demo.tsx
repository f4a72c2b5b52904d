import { GlobalButton } from '#/components/buttons/GlobalButton';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';

const LESSON = {
  level_id: 1,
  title: 'Chào hỏi',
  message: 'Những lời chào đầu tiên',
  showProgress: true,
  toScreen: SCREEN_NAME.LEARN_WORD_SCREEN,
  paramsToScreen: { level_id: 1, type: 'hoc_tu' },
} as const;

const LISTS = {
  'Các từ của level 1': () => navigate(SCREEN_NAME.LIST_WORD_SCREEN, { data: LESSON }),
  'Các chặng': () => navigate(SCREEN_NAME.STAGES_SCREEN),
  'Các lộ trình': () => navigate(SCREEN_NAME.JOURNEY_LIST_SCREEN),
};

/**
 * Buttons that open the lists directly. In the demo course, no mission leads to the list of words, and only
 * campaigns lead to the other lists.
 */
export default function RoadListsDemo() {
  return Object.entries(LISTS).map(([text, open]) => (
    <GlobalButton key={text} isLinear text={text} onPress={open} />
  ));
}
