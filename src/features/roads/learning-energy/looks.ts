import { AnimationRegistry, type AnimationSource } from '#/assets/animations';

import type { LearningMode } from './records';

export interface PlanLook {
  mode: LearningMode;
  color: string;
  /** The colours of the plan's progress bars. */
  gradient: readonly string[];
  header: AnimationSource;
  /** The name of the plan's progress screen in analytics. */
  trackedAs: string;
}

const HARD: PlanLook = {
  mode: 'HIGH_ENERGY',
  color: '#8746EB',
  gradient: ['#8746EB', '#8746EB'],
  header: AnimationRegistry.plan_nang,
  trackedAs: 'plan_progress_hard',
};

/** Sorted like the plans, from the least energy to the most. */
const LOOKS: PlanLook[] = [
  {
    mode: 'LOW_ENERGY',
    color: '#00A598',
    gradient: ['#00A598', '#24D0A3'],
    header: AnimationRegistry.plan_nhe,
    trackedAs: 'plan_completion_easy',
  },
  {
    mode: 'MEDIUM_ENERGY',
    color: '#FB8901',
    gradient: ['#FF9500', '#FFC531'],
    header: AnimationRegistry.plan_vua,
    trackedAs: 'plan_progress_medium',
  },
  HARD,
];

export const lookOf = (learningMode?: string) =>
  LOOKS.find(({ mode }) => mode === learningMode) ?? HARD;

export const lookAt = (place: number) => LOOKS[place] ?? HARD;
