import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { markFront } from '#/services/in-front';
import { navigate } from '#/services/navigation';
import { trackPress } from '#/services/tracking';
import { useRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { getOutlineIpa } from '../newer/requests';

/** Opens a lesson of the newer course. Its outline is loaded first. */
export function useOutline(lesson_id: Id | undefined) {
  const [ask, isOpening] = useRequest(getOutlineIpa);

  function openOutline() {
    trackPress(SCREEN_TRACKING.IPA_SCREEN, 'ipa_new_outline');
    const isStillHere = markFront();
    ask({
      data: { lesson_id },
      onSuccess(data) {
        if (isStillHere()) navigate(SCREEN_NAME.OUTLINE_IPA_SCREEN, { data, lesson_id });
      },
      onFail: showFailure,
    });
  }

  return { openOutline, isOpening };
}
