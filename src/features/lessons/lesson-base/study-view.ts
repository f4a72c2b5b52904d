import { useEffect } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { monitoring } from '#/services/monitoring';

export const endStudyView = (interaction_reason: string) =>
  monitoring.stopView(`${SCREEN_NAME.STUDY_SCREEN}_body`, { interaction_reason, service: 'study' });

/**
 * Reports to monitoring that a step of a study lesson has appeared. Monitoring measures how long that takes
 * after the lesson has loaded.
 */
export function useEndStudyView(interaction_reason: string) {
  useEffect(() => endStudyView(interaction_reason), [interaction_reason]);
}
