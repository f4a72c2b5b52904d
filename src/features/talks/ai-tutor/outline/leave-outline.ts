import { leaveScreen } from '#/components/ScreenContent';
import { leaveTrail, resetToHome } from '#/features/study/study-lessons/leaving';
import { popToTop } from '#/services/navigation';

import type { SituationOutlineParams } from '../situations';

/** The way back depends on who has opened the outline. The first rule that holds counts. */
export function leaveOutline(params: Partial<SituationOutlineParams>) {
  if (params.fromLearningPlan || params.fromLearningChoice) leaveScreen();
  else if (leaveTrail()) return;
  else if (params.isResetStack) resetToHome();
  else if (params.isOnboardFlow) popToTop();
  else leaveScreen();
}
