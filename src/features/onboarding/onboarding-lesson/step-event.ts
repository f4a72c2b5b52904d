import { useEffect, useEffectEvent } from 'react';

import { newEventLog } from '#/services/tracking';
import type { Id } from '#/utils/id';

/** Logs a step's id to analytics when the step opens. Does nothing outside the onboarding. */
export function useOnboardStepEvent(isOnboardFlow?: boolean, lesson_detail_id?: Id) {
  const log = useEffectEvent(() => {
    if (isOnboardFlow && typeof lesson_detail_id === 'string' && lesson_detail_id) {
      newEventLog(lesson_detail_id);
    }
  });
  useEffect(() => log(), []);
}
