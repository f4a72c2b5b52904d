import { useEffect } from 'react';

import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { trackingScreen, trackPress } from '#/services/tracking';

/** Tells analytics and the monitoring of a step that is there. The result tells of a press in it. */
export function useTrackedStep(screen: string, monitoringName = screen) {
  useEndStudyView(monitoringName);
  useEffect(() => void trackingScreen(screen), [screen]);
  return (widget: string) => trackPress(screen, `${screen}_${widget}`);
}
