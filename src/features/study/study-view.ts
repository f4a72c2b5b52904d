import { useEffect } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { monitoring } from '#/services/monitoring';

/** A study lesson measures how long its body takes to show: a step that is there ends that. */
export function useEndStudyView(interaction_reason: string) {
  useEffect(() => {
    monitoring.stopView(`${SCREEN_NAME.STUDY_SCREEN}_body`, {
      interaction_reason,
      service: 'study',
    });
  }, [interaction_reason]);
}
