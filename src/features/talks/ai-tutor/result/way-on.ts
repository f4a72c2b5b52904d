import type { ResultParams } from '../situations';
import type { Flows } from '#/features/course/learn-feed/flows';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';

import { openRoadHome, openTutorHome } from '../ways/homes';
import { noteAction } from '../ways/note-action';

type WayOn = 'plan' | 'return flow' | 'home';

/**
 * Decides what follows the result of a talk. A talk that belongs to a plan leads back to the plan. Other
 * talks lead home, or first to the return flow, which sums up the learner's day.
 */
export function wayOnOf(talk: Partial<ResultParams>, flows: Flows): WayOn {
  if (isOfPlan(talk, flows)) return 'plan';
  return flows.isRetentionFlow ? 'return flow' : 'home';
}

/**
 * Goes back to the tab from which the talk was opened. This may be called after another screen, such as one
 * of the return flow, has replaced the result.
 */
export function goHome({ isFromLearnfeed }: Partial<ResultParams>) {
  if (isFromLearnfeed) openRoadHome();
  else openTutorHome();
  noteAction('click_go_home');
}
