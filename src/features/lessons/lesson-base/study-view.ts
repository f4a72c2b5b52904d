import { useEffect } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { monitoring } from '#/services/monitoring';

export const endStudyView = (interaction_reason: string) =>
  monitoring.stopView(`${SCREEN_NAME.STUDY_SCREEN}_body`, { interaction_reason, service: 'study' });

/** A study lesson measures how long its body takes to show: a step that is there ends that. */
export function useEndStudyView(interaction_reason: string) {
  useEffect(() => endStudyView(interaction_reason), [interaction_reason]);
}
