import { useEffect } from 'react';

import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { trackingScreen, trackPress } from '#/services/tracking';

/**
 * Reports to analytics and monitoring that a step is shown. The returned function reports a press on one of
 * the step's buttons.
 */
export function useTrackedStep(screen: string, monitoringName = screen) {
  useEndStudyView(monitoringName);
  useEffect(() => void trackingScreen(screen), [screen]);
  return (widget: string) => trackPress(screen, `${screen}_${widget}`);
}
