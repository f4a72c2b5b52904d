import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useOpening } from '#/store/use-opening';
import type { Id } from '#/utils/id';

import { getOutlineIpa } from '../newer/requests';

/**
 * Loads the outline of a lesson of the newer pronunciation course, and then opens the screen that shows it.
 */
export function useOutline(lesson_id: Id | undefined) {
  const [ask, isOpening] = useOpening(getOutlineIpa);

  function openOutline() {
    trackPress(SCREEN_TRACKING.IPA_SCREEN, 'ipa_new_outline');
    ask({
      data: { lesson_id },
      onSuccess: (data) => navigate(SCREEN_NAME.OUTLINE_IPA_SCREEN, { data, lesson_id }),
      onFail: showFailure,
    });
  }

  return { openOutline, isOpening };
}
