import { useEffect, useEffectEvent } from 'react';

import { newEventLog } from '#/services/tracking';
import type { Id } from '#/utils/id';

/** Logs the id of a step to analytics when it opens, if it is part of the onboarding. */
export function useOnboardStepEvent(isOnboardFlow?: boolean, lesson_detail_id?: Id) {
  const log = useEffectEvent(() => {
    if (isOnboardFlow && typeof lesson_detail_id === 'string' && lesson_detail_id) {
      newEventLog(lesson_detail_id);
    }
  });
  useEffect(() => log(), []);
}
