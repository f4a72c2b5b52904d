import { useEffect } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { monitoring } from '#/services/monitoring';

export const endStudyView = (interaction_reason: string) =>
  monitoring.stopView(`${SCREEN_NAME.STUDY_SCREEN}_body`, { interaction_reason, service: 'study' });

/**
 * Monitoring measures how long the body of a study lesson takes to appear. Each step ends the measurement
 * when it mounts.
 */
export function useEndStudyView(interaction_reason: string) {
  useEffect(() => endStudyView(interaction_reason), [interaction_reason]);
}
