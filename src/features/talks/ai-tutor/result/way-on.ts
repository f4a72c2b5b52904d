import type { ResultParams } from '../situations';
import type { Flows } from '#/features/course/learn-feed/flows';
import { isOfPlan } from '#/features/course/learning-plans/of-plan';

import { openRoadHome, openTutorHome } from '../ways/homes';
import { noteAction } from '../ways/note-action';

type WayOn = 'plan' | 'return flow' | 'home';

/** What follows the result of a talk: the first that fits. */
export function wayOnOf(talk: Partial<ResultParams>, flows: Flows): WayOn {
  if (isOfPlan(talk, flows)) return 'plan';
  return flows.isRetentionFlow ? 'return flow' : 'home';
}

/** Where the talk was opened from. It may run from a screen that has taken the result's place. */
export function goHome({ isFromLearnfeed }: Partial<ResultParams>) {
  if (isFromLearnfeed) openRoadHome();
  else openTutorHome();
  noteAction('click_go_home');
}
