import type { IpaDetailItem, IpaLessonDetail } from '#/features/sounds/pronunciation/newer-course';

/** Whether a learner can finish the item. If not, the lesson skips it. */
function isPlayable(item: IpaDetailItem) {
  switch (item.type) {
    case 'IPA_PAIR':
      return (
        item.data?.questions?.length === 2 &&
        item.data.questions.every(({ word_en, check_ipa }) => word_en && check_ipa)
      );
    case 'IPA_SELECT':
      return !!item.data?.answers?.length;
    case 'IPA_PRONUNCIATION':
      return !!item.data?.word_en && !!item.data.check_ipa;
    default:
      // All other items are shown as videos.
      return true;
  }
}

export const playableItems = ({ data = [] }: IpaLessonDetail = {}) => data.filter(isPlayable);
