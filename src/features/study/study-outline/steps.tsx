import { useRoute } from '@react-navigation/native';

import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import { Outline } from './outline/Outline';
import type { OutlineScreenParams } from './route-params';

function OutlineStep(step: StudyStepProps) {
  const params: OutlineScreenParams = useRoute().params ?? {};
  return (
    <Outline
      visit={{
        // The route of a mission names no lesson.
        lesson_id: params.lesson_id ?? step.lesson_id,
        init_tab_bar: params.init_tab_bar,
        fromLearningPlan: step.fromLearningPlan,
        fromLearningChoice: step.fromLearningChoice,
        level_mission_user_id: step.level_mission_user_id,
        toNextModule: step.isOnboardFlow ? step.onNext : undefined,
      }}
    />
  );
}

export default { OUTLINE: OutlineStep } satisfies StepPlayers;
