/*
 * Lets the outline run as a step of a longer lesson flow, by building its visit from both the
 * route's params and the step.
 */
import { useRoute } from '@react-navigation/native';

import { planOf } from '#/features/course/learning-plans/of-plan';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import { Outline } from './outline/Outline';
import type { OutlineScreenParams } from './route-params';

function OutlineStep(step: StudyStepProps) {
  // A route may have no params at all, hence the empty object.
  const params: OutlineScreenParams = useRoute().params ?? {};
  return (
    <Outline
      visit={{
        // A mission's route doesn't contain the lesson's id.
        lesson_id: params.lesson_id ?? step.lesson_id,
        init_tab_bar: params.init_tab_bar,
        ...planOf(step),
        level_mission_user_id: step.level_mission_user_id,
        toNextModule: step.isOnboardFlow ? step.onNext : undefined,
      }}
    />
  );
}

/**
 * `satisfies` checks the table against `StepPlayers` but keeps its exact type.
 */
export default { OUTLINE: OutlineStep } satisfies StepPlayers;
