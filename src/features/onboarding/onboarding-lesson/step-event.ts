import { useEffect, useEffectEvent } from 'react';

import { newEventLog } from '#/services/tracking';
import type { Id } from '#/utils/id';

/** Analytics follows a newcomer from step to step: each logs its own id as it shows. */
export function useOnboardStepEvent(isOnboardFlow?: boolean, lesson_detail_id?: Id) {
  const log = useEffectEvent(() => {
    if (isOnboardFlow && typeof lesson_detail_id === 'string' && lesson_detail_id) {
      newEventLog(lesson_detail_id);
    }
  });
  useEffect(() => log(), []);
}
