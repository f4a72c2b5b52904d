import { leaveScreen } from '#/components/ScreenContent';
import { leaveTrail, resetToHome } from '#/features/study/study-lessons/leaving';
import { popToTop } from '#/services/navigation';

import type { SituationOutlineParams } from '../situations';

/** Leaves the outline. Where that leads depends on how the outline was opened. */
export function leaveOutline(params: Partial<SituationOutlineParams>) {
  if (params.fromLearningPlan || params.fromLearningChoice) leaveScreen();
  else if (leaveTrail()) return;
  else if (params.isResetStack) resetToHome();
  else if (params.isOnboardFlow) popToTop();
  else leaveScreen();
}
